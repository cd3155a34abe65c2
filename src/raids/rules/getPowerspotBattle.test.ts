import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getPowerspotBattle } from './getPowerspotBattle'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const at = (day: number, hour: number) => new Date(2030, 0, day, hour)
const battle = (boss: string) => ({ boss, openTime: at(1, 12).toISOString() })

/** Open from 10:00 to 18:00, and on its first day with a special boss from 16:00 to 20:00. */
const SPOT = {
  activeTime: at(1, 0).toISOString(),
  inactiveTime: at(5, 0).toISOString(),
  battleOpenHour: 10 * 60,
  battleClosedHour: 18 * 60,
  overrideBattleStartMinutes: 16 * 60,
  overrideBattleEndMinutes: 20 * 60,
  maxBattle: battle('usual'),
  overrideMaxBattle: battle('special'),
}

it.each<[day: number, hour: number, boss: string, isOpen: boolean, nextChange: number]>([
  [1, 9, 'usual', false, 10],
  [1, 10, 'usual', true, 16],
  [1, 16, 'special', true, 18],
  [1, 18, 'special', false, 20],
  [1, 21, 'usual', false, 24 + 10],
  [2, 17, 'usual', true, 18],
])('on day %i at %i:00, the boss is the %s one', (day, hour, boss, isOpen, nextChange) => {
  vi.setSystemTime(at(day, hour))
  const { battle, changesAt, ...state } = getPowerspotBattle(SPOT)
  expect([battle?.boss, state.isOpen, changesAt]).toEqual([boss, isOpen, at(day, nextChange).valueOf() + 1])
})

it('nothing changes without a battle', () => {
  const spot = { ...SPOT, maxBattle: null, overrideMaxBattle: null }
  expect(getPowerspotBattle(spot)).toEqual({
    battle: null,
    hours: null,
    isOpen: false,
    changesAt: undefined,
  })
})
