import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { getCurrentBattleWindow } from './getCurrentBattleWindow'

const { TZ } = process.env

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  process.env.TZ = TZ
})

type DayAndHour = [day: number, hour: number]

const at = (...[day, hour]: DayAndHour) => new Date(2030, 0, day, hour)

it.each<[string, now: DayAndHour, hours: [number, number], start: DayAndHour, end: DayAndHour]>([
  ['before its first hours', [1, 8], [10, 18], [1, 10], [1, 18]],
  ['two days later', [3, 11], [10, 18], [3, 10], [3, 18]],
  ['between two days', [3, 20], [10, 18], [1, 10], [1, 18]],
  ['after midnight', [4, 1], [22, 2], [3, 22], [4, 2]],
  ['on the day when the power spot disappears', [8, 11], [10, 18], [1, 10], [1, 18]],
  ['when it is always open', [2, 11], [0, 0], [2, 0], [3, 0]],
])('knows a battle’s hours %s', (_, now, [open, close], start, end) => {
  vi.setSystemTime(at(...now))
  const [from, until, day] = [at(1, 0), at(8, 12), at(1, 12)].map((time) => time.toISOString())
  const hours = getCurrentBattleWindow(from, until, day, open * 60, close * 60)
  expect([hours?.start.toDate(), hours?.end.toDate()]).toEqual([at(...start), at(...end)])
})

it('knows a battle’s first hours when it is unknown how long the power spot stays', () => {
  vi.setSystemTime(at(3, 11))
  const hours = getCurrentBattleWindow(at(1, 0).toISOString(), null, at(1, 12).toISOString(), 600, 1080)
  expect(hours?.start.toDate()).toEqual(at(1, 10))
})

it.each([
  ['forward', '2027-03-28'],
  ['back', '2026-10-25'],
])('opens a battle at its usual time on the day on which the clocks go %s', (_, day) => {
  process.env.TZ = 'Europe/Berlin'
  vi.setSystemTime(`${day}T12:00`)
  const hours = getCurrentBattleWindow(null, null, `${day}T12:00`, 18 * 60 + 30, 2 * 60)
  expect([hours?.start, hours?.end].map((time) => time?.format('HH:mm'))).toEqual(['18:30', '02:00'])
})

it('knows no hours without a battle', () => {
  expect(getCurrentBattleWindow(null, null, null, 0, 0)).toBeNull()
})
