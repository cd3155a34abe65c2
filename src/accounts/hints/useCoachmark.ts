import { useEffect, useEffectEvent, useSyncExternalStore } from 'react'
import { useStableValue } from '@/core/state/useStableValue'
import type { CoachmarkFlowName } from './COACHMARK_FLOWS'
import { useCoachmarks } from './CoachmarkContext'

export interface CoachmarkOptions {
  /** The flows that the hint belongs to. */
  flows: readonly CoachmarkFlowName[]
  coachmarkName: string
  /** The hint can't show now. */
  disabled?: boolean
  onActive?: () => void
  /** Called when the hint is about to show. If it returns true, the hint is marked complete right away. */
  shouldAutoComplete?: () => boolean
}

/** One hint. It shows while `isActive`, and never again once it is marked complete. */
export function useCoachmark({
  flows,
  coachmarkName,
  disabled = false,
  onActive,
  shouldAutoComplete,
}: CoachmarkOptions) {
  const coachmarks = useCoachmarks()
  const flowNames = useStableValue(flows)
  useEffect(() => {
    if (disabled) return
    for (const name of flowNames) coachmarks.registerCoachmark(name, coachmarkName)
    return () => {
      for (const name of flowNames) coachmarks.unregisterCoachmark(name, coachmarkName)
    }
  }, [coachmarks, flowNames, coachmarkName, disabled])

  const hasTurn = useSyncExternalStore(coachmarks.subscribe, () =>
    coachmarks.isCoachmarkActive(coachmarkName, flowNames),
  )
  // A flow that can't be interrupted keeps its hint active even while the hint is disabled.
  const isActive = hasTurn && !disabled

  const markCoachmarkComplete = async () => {
    await coachmarks.markCoachmarkAsComplete(coachmarkName)
    coachmarks.evaluateNextCoachmark()
  }
  const begin = useEffectEvent(() => {
    onActive?.()
    if (shouldAutoComplete?.()) markCoachmarkComplete()
  })
  useEffect(() => {
    if (isActive) begin()
  }, [isActive])
  return { isActive, markCoachmarkComplete }
}
