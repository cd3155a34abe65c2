import { maxBy } from 'es-toolkit'
import { type JsonRecord, parseRecord } from '@/core/storage/jsonRecord'
import { webStorage } from '@/core/storage/webStorage'
import type { CoachmarkFlow, CoachmarkFlows } from './buildCoachmarkFlows'
import type { Coachmarks } from './CoachmarkContext'
import { checkCoachmarkFlows } from './checkCoachmarkFlows'

/** When each hint was completed, in milliseconds since 1970. Without a time, or with 0, it was not. */
type Completions = Readonly<Record<string, unknown>>

/** What the person's account knows about the hints. */
interface Account {
  coachmarks: Completions
  markCoachmarkCompleteOnServer?: (coachmarkName: string) => unknown
}

/** The flow whose turn it is, and the hint of it that is showing. */
interface Turn {
  flow?: CoachmarkFlow
  coachmark?: string
  /** Set while a flow is shown again: its steps by name, 0 until completed again. Overrides all stored completions. */
  forced?: Completions
}

export interface CoachmarkEngine extends Coachmarks {
  setAccount(account: Account): void
  /** Stops choosing hints until one is registered again. */
  stop(): void
}

const NOBODY: Turn = {}

/** A screen may register several hints one by one. The choice waits for all, so that they don't replace each other. */
const SETTLE_MS = 1500

/**
 * Shows one hint at a time, and none that was completed before, in the account or on this device. The device's record,
 * stored under `storeName`, applies to everybody who signs in there.
 */
export function createCoachmarkEngine(
  flows: CoachmarkFlows,
  storeName = 'orv-coachmark.store',
  account: Account = { coachmarks: {} },
): CoachmarkEngine {
  checkCoachmarkFlows(flows)
  const registered = new Map(Object.keys(flows).map((name) => [name, new Set<string>()]))
  const listeners = new Set<() => void>()
  /** Completed since the start. If the browser blocks local storage, hints would otherwise come back at once. */
  const completedNow: Record<string, number> = {}
  let turn = NOBODY
  let timer: ReturnType<typeof setTimeout> | undefined
  let isStopped = false

  const pass = (next: Turn) => {
    turn = next
    for (const listener of listeners) listener()
  }

  const readDevice = (): JsonRecord => {
    try {
      return parseRecord(webStorage('local').get(storeName) ?? '{}')
    } catch (error) {
      console.error('[Coachmark] Error parsing JSON from string', error)
      return {}
    }
  }

  const findNextStep = ({ steps }: CoachmarkFlow) => {
    const completions = { ...completedNow, ...readDevice(), ...account.coachmarks, ...turn.forced }
    return steps.find((step) => !completions[step])
  }
  const isFlowComplete = (name: string) => {
    const flow = flows[name]
    return flow ? !findNextStep(flow) : name !== ''
  }
  const canShow = (flow: CoachmarkFlow) => {
    const step = findNextStep(flow)
    return (
      step !== undefined &&
      registered.get(flow.name)!.has(step) &&
      (flow.requires ?? []).every(isFlowComplete)
    )
  }
  const keepsTurn = ({ flow, forced }: Turn) => flow !== undefined && (forced || !flow.interruptable)

  const evaluateNextCoachmark = () => {
    if (keepsTurn(turn)) {
      const coachmark = findNextStep(turn.flow!)
      if (coachmark) return pass({ ...turn, coachmark })
      turn = NOBODY
    }
    const flow = maxBy(Object.values(flows).filter(canShow), ({ priorityLevel }) => priorityLevel)
    pass(flow ? { flow, coachmark: findNextStep(flow) } : NOBODY)
  }
  const settle = () => {
    clearTimeout(timer)
    if (!isStopped) timer = setTimeout(evaluateNextCoachmark, SETTLE_MS)
  }
  const clearCurrentCoachmark = () => pass(keepsTurn(turn) ? { ...turn, coachmark: undefined } : NOBODY)

  return {
    get currentCoachmark() {
      return turn.coachmark
    },
    registerCoachmark(flowName, coachmarkName) {
      const names = registered.get(flowName)
      if (!names) return
      if (names.has(coachmarkName)) {
        console.warn(
          `Coachmark Provider Warning: The coachmark ${flowName}:${coachmarkName} has already been registered!`,
        )
      }
      names.add(coachmarkName)
      isStopped = false
      settle()
    },
    unregisterCoachmark(flowName, coachmarkName) {
      if (turn.flow?.name === flowName && turn.coachmark === coachmarkName) clearCurrentCoachmark()
      registered.get(flowName)?.delete(coachmarkName)
      settle()
    },
    evaluateNextCoachmark,
    async markCoachmarkAsComplete(coachmarkName, followUp) {
      const now = Date.now()
      completedNow[coachmarkName] = now
      webStorage('local').set(storeName, JSON.stringify({ ...readDevice(), [coachmarkName]: now }))
      account.markCoachmarkCompleteOnServer?.(coachmarkName)
      if (turn.forced) turn = { ...turn, forced: { ...turn.forced, [coachmarkName]: now } }
      if (turn.coachmark === coachmarkName) clearCurrentCoachmark()
      await followUp?.()
    },
    isCoachmarkActive: (coachmarkName, flowNames = []) =>
      turn.coachmark === coachmarkName && (flowNames.length === 0 || flowNames.includes(turn.flow!.name)),
    isFlowComplete,
    forceEnterFlow(flowName) {
      const flow = flows[flowName]
      if (!flow) return
      turn = { flow, forced: Object.fromEntries(flow.steps.map((step) => [step, 0])) }
      evaluateNextCoachmark()
    },
    subscribe(listener) {
      listeners.add(listener)
      return () => listeners.delete(listener)
    },
    setAccount(latest) {
      account = latest
    },
    stop() {
      isStopped = true
      clearTimeout(timer)
    },
  }
}
