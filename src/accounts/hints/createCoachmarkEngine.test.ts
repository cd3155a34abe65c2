import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { buildCoachmarkFlows, type CoachmarkFlow } from './buildCoachmarkFlows'
import { createCoachmarkEngine } from './createCoachmarkEngine'

const FLOWS = buildCoachmarkFlows([
  { name: 'TOUR', steps: ['welcome', 'tabs'], interruptable: false },
  { name: 'MAIL', steps: ['mail'], interruptable: true },
  { name: 'CLUB', steps: ['club'], interruptable: true },
  { name: 'RAID', steps: ['raid'], interruptable: true, requires: ['CLUB'] },
])
const FLOW_BY_HINT: Record<string, string> = { welcome: 'TOUR', mail: 'MAIL', club: 'CLUB', raid: 'RAID' }

const start = (coachmarks: Record<string, number> = {}) => {
  const markCoachmarkCompleteOnServer = vi.fn()
  const engine = createCoachmarkEngine(FLOWS, 'hints', { coachmarks, markCoachmarkCompleteOnServer })
  const register = (...hints: string[]) => {
    for (const hint of hints) engine.registerCoachmark(FLOW_BY_HINT[hint]!, hint)
  }
  const complete = async (hint: string) => {
    await engine.markCoachmarkAsComplete(hint)
    engine.evaluateNextCoachmark()
  }
  return {
    ...engine,
    getShown: () => engine.currentCoachmark,
    register,
    complete,
    markCoachmarkCompleteOnServer,
  }
}

const settle = () => vi.advanceTimersByTime(1500)

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

it.each([
  ['the more important one of two, whichever comes first', ['club', 'mail'], {}, 'mail'],
  ['the more important one of two, whichever comes first', ['mail', 'club'], {}, 'mail'],
  ['no hint that was seen on another device', ['mail', 'club'], { mail: 1 }, 'club'],
  ['one whose time is 0, which means unseen', ['mail'], { mail: 0 }, 'mail'],
  ['no hint that another one has to come before', ['raid'], {}, undefined],
  ['one that had to wait for another, now complete', ['raid'], { club: 1 }, 'raid'],
  ['no later step of a flow before its first', ['tabs'], {}, undefined],
  ['nothing once all have been seen', ['club'], { club: 1 }, undefined],
])('shows %s', (_, hints, seen, shown) => {
  const { register, getShown } = start(seen)
  register(...hints)
  expect(getShown()).toBeUndefined()
  settle()
  expect(getShown()).toBe(shown)
})

it('waits until no hint has been added or removed for a moment, then lets a more important one take over', () => {
  const { register, unregisterCoachmark, getShown } = start()
  register('club')
  vi.advanceTimersByTime(1400)
  register('raid')
  vi.advanceTimersByTime(1400)
  expect(getShown()).toBeUndefined()
  settle()
  expect(getShown()).toBe('club')
  register('mail')
  settle()
  expect(getShown()).toBe('mail')
  unregisterCoachmark('MAIL', 'mail')
  expect(getShown()).toBeUndefined()
  settle()
  expect(getShown()).toBe('club')
})

it('shows each hint once, then the next one at once, and remembers that in the account and on the device', async () => {
  const { register, complete, getShown, markCoachmarkCompleteOnServer } = start()
  register('club', 'raid')
  settle()
  await complete('club')
  expect(getShown()).toBe('raid')
  expect(markCoachmarkCompleteOnServer).toHaveBeenCalledExactlyOnceWith('club')

  const next = start()
  next.register('club')
  settle()
  expect(next.getShown(), 'for whoever signs in here next').toBeUndefined()
})

it('a completed hint does not come back on a device without storage', async () => {
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('Full', 'QuotaExceededError')
  })
  const { register, complete, getShown } = start()
  register('club')
  settle()
  await complete('club')
  expect(getShown()).toBeUndefined()
  vi.restoreAllMocks()
})

it('a flow that can’t be interrupted keeps its turn to the end, even while its screen is closed', async () => {
  const { register, unregisterCoachmark, complete, getShown } = start()
  register('welcome', 'mail')
  settle()
  unregisterCoachmark('TOUR', 'welcome')
  settle()
  expect(getShown()).toBe('welcome')
  await complete('welcome')
  expect(getShown()).toBe('tabs')
  await complete('tabs')
  expect(getShown()).toBe('mail')
})

it('shows a flow again when it is told to, before all others', async () => {
  const { register, complete, forceEnterFlow, getShown, isFlowComplete } = start({ welcome: 1, tabs: 1 })
  register('mail')
  settle()
  forceEnterFlow('TOUR')
  expect([getShown(), isFlowComplete('TOUR')]).toEqual(['welcome', false])
  await complete('welcome')
  expect(getShown()).toBe('tabs')
  await complete('tabs')
  expect([getShown(), isFlowComplete('TOUR')]).toEqual(['mail', true])
})

it('treats an unreadable record as empty, and replaces it', async () => {
  const complain = vi.spyOn(console, 'error').mockReturnValue()
  localStorage.setItem('hints', '{"club":')
  const { register, complete, getShown } = start()
  register('club')
  settle()
  expect(getShown()).toBe('club')
  expect(complain).toHaveBeenCalledWith('[Coachmark] Error parsing JSON from string', expect.any(SyntaxError))
  await complete('club')
  expect(Object.keys(JSON.parse(localStorage.getItem('hints')!))).toEqual(['club'])
})

it('warns about a hint that is registered twice, and ignores unknown flows', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  const { register, registerCoachmark, unregisterCoachmark, isFlowComplete, getShown } = start()
  register('club', 'club')
  expect(warn).toHaveBeenCalledExactlyOnceWith(
    'Coachmark Provider Warning: The coachmark CLUB:club has already been registered!',
  )
  unregisterCoachmark('CLUB', 'club')
  registerCoachmark('PARTY', 'party')
  settle()
  expect(getShown()).toBeUndefined()
  expect([isFlowComplete('PARTY'), isFlowComplete('')]).toEqual([true, false])
})

it('the first flow of a list is the most important, and wins over a later one with the same name', () => {
  const list = [
    { name: 'A', steps: ['first'], interruptable: true },
    { name: 'B', steps: [], interruptable: true },
    { name: 'A', steps: ['second'], interruptable: true },
  ]
  const { A, B } = buildCoachmarkFlows(list)
  expect([A, B]).toMatchObject([{ priorityLevel: 1002, steps: ['first'] }, { priorityLevel: 1001 }])
})

const flow = (name: string, priorityLevel: number, ...requires: string[]): CoachmarkFlow => ({
  name,
  priorityLevel,
  requires,
  steps: [],
  interruptable: true,
})

it.each([
  ['All flows must have unique priority levels!', [flow('A', 1, 'A'), flow('A', 1)]],
  ['All flows must have a unique name!', [flow('A', 1, 'A'), flow('A', 2)]],
  ['Cycle found in required flows!', [flow('A', 1, 'A')]],
  ['Cycle found in required flows!', [flow('A', 1, 'B'), flow('B', 2, 'C'), flow('C', 3, 'B')]],
  ['Required flows must be in the table, and named once!', [flow('A', 1, 'B')]],
])('rejects a table: %s', (fault, flows) => {
  const complain = vi.spyOn(console, 'error').mockReturnValue()
  expect(() => createCoachmarkEngine(Object.fromEntries(Object.entries(flows)))).toThrow(
    'CoachmarkProvider initialization failure!',
  )
  expect(complain).toHaveBeenCalledExactlyOnceWith(`Coachmark Validation Failed: ${fault}`)
})
