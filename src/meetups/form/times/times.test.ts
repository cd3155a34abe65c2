import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { isLaterThanNow } from './checkTimes'
import {
  chooseEnd,
  chooseStart,
  getInitialEndTimeIfNoEndDate,
  getInitialStartTimeIfNoStartDate,
  type PickerKind,
} from './chooseTimes'
import { getTimeProblems } from './getTimeProblems'
import { coerceDateToMinutesInterval, getNextHalfHour } from './roundTimes'

beforeEach(() => void vi.useFakeTimers())
const { TZ } = process.env
afterEach(() => {
  vi.useRealTimers()
  process.env.TZ = TZ
})

/** "5 18:30" is half past six in the evening of the fifth, on the person's own clock. */
const at = (text: string) => {
  const [day, time] = text.split(' ')
  return new Date(`2030-01-0${day}T${time}`).toISOString()
}
const atOr = (text?: string) => (text ? at(text) : undefined)

it.each([
  ['5 10:07', '5 10:10', '5 10:30'],
  ['5 10:10', '5 10:10', '5 10:30'],
  ['5 10:30', '5 10:30', '5 11:00'],
  ['5 10:58', '5 11:00', '5 11:00'],
  ['5 23:57', '6 00:00', '6 00:00'],
  ['5 10:07:23', '5 10:10:23', '5 10:30:23'],
])('rounds %s up to %s, and to the half hour %s', (time, rounded, halfHour) => {
  expect(coerceDateToMinutesInterval(at(time))).toBe(at(rounded))
  expect(getNextHalfHour(at(time))).toBe(at(halfHour))
})

it.each<[string, PickerKind, string | undefined, string, string, boolean]>([
  ['5 18:00', 'time', undefined, '5 09:00', '6 09:00', false],
  ['5 18:00', 'time', undefined, '5 18:30', '5 18:30', false],
  ['5 10:12', 'date', undefined, '5 10:13', '5 10:30', false],
  ['5 10:12', 'date', undefined, '5 10:14', '5 10:15', false],
  ['5 10:12', 'date', '6 10:00', '5 10:00', '5 10:15', true],
  ['5 10:12', 'time', '5 12:00', '5 13:00', '5 13:00', false],
])(
  'at %s, the %s wheel moves a start of %s by a pick of %s to %s',
  (now, kind, start, pick, date, isRefused) => {
    vi.setSystemTime(at(now))
    expect(chooseStart(atOr(start), at(pick), kind)).toEqual({ date: at(date), isRefused })
  },
)

it.each<[PickerKind, string | undefined, string | undefined, string, string]>([
  ['date', '5 10:00', undefined, '5 09:00', '5 11:00'],
  ['date', '5 10:00', undefined, '5 10:05', '5 10:05'],
  ['time', '5 10:00', undefined, '5 10:10', '6 10:10'],
  ['time', '5 10:00', undefined, '5 10:15', '5 10:15'],
  ['time', undefined, undefined, '5 07:00', '6 07:00'],
  ['time', '5 10:00', '5 12:00', '5 09:00', '5 09:00'],
])(
  'the %s wheel, for a start of %s, moves an end of %s by a pick of %s to %s',
  (kind, start, end, pick, date) => {
    vi.setSystemTime(at('5 08:00'))
    expect(chooseEnd(atOr(start), atOr(end), at(pick), kind)).toBe(at(date))
  },
)

it.each([
  ['5 09:40', undefined, '5 10:00'],
  ['5 09:40', '5 12:00', '5 10:00'],
  ['5 09:59', '5 10:00', '5 10:05'],
  ['5 09:42', '5 09:55', '5 09:45'],
  ['5 09:31', '5 09:55', '5 09:35'],
])('at %s, with an end of %s, suggests a start of %s', (now, end, start) => {
  vi.setSystemTime(at(now))
  expect(getInitialStartTimeIfNoStartDate(undefined, atOr(end))).toBe(at(start))
})

it('suggests an end an hour after the start, or after now', () => {
  vi.setSystemTime(at('5 09:42'))
  expect(getInitialEndTimeIfNoEndDate(at('5 18:02'), undefined)).toBe(at('5 19:05'))
  expect(getInitialEndTimeIfNoEndDate(undefined, undefined)).toBe(at('5 10:45'))
})

it.each([
  ['5 10:10', false],
  ['5 10:11', true],
  ['6 00:00', true],
  ['4 23:00', false],
])('a meetup on %s is still to come at 10:10:40: %s', (start, isLater) => {
  vi.setSystemTime(at('5 10:10:40'))
  expect(isLaterThanNow(at(start))).toBe(isLater)
})

it('tells apart the two hours that look the same on a clock when summer time ends', () => {
  process.env.TZ = 'Europe/London'
  const [first, second] = ['2030-10-27T00:50:00.000Z', '2030-10-27T01:05:00.000Z']
  vi.setSystemTime(first)
  expect(coerceDateToMinutesInterval(second)).toBe(second)
  expect(getNextHalfHour(second)).toBe('2030-10-27T01:30:00.000Z')
  expect(isLaterThanNow(second)).toBe(true)
})

describe('finds problems', () => {
  const liveEvent = { localStartTime: '2030-01-05T18:00', localEndTime: '2030-01-05T20:00' }
  const hours = {
    battleOpenTime: at('4 18:00'),
    battleClosedTime: at('4 20:00'),
    inactiveTime: at('7 23:00'),
  }
  const findProblems = (date: string, endDate?: string, changes: object = { date }) => {
    const times = { date: at(date), endDate: atOr(endDate), quillmarLiveEvent: liveEvent }
    return Object.entries(getTimeProblems(times, changes, hours))
      .filter(([, isWrong]) => isWrong)
      .map(([problem]) => problem)
  }

  it.each([
    ['5 18:00', '5 18:14', ['isMeetupTooShort']],
    ['5 18:00', '5 18:15', []],
    ['5 18:30', '5 18:00', ['isMeetupTooShort']],
    ['5 18:00', '8 18:00', ['isMeetupOutsideOfMaxBattleHours']],
    ['5 18:00', '8 18:05', ['isMeetupTooLong', 'isMeetupOutsideOfMaxBattleHours']],
    ['5 19:30', '5 20:30', ['isMeetupOutsideOfMaxBattleHours']],
    ['5 17:00', undefined, []],
    ['5 16:55', undefined, ['isQuillmarLiveEventInvalid']],
    ['5 19:55', undefined, []],
    ['5 20:00', undefined, ['isQuillmarLiveEventInvalid']],
  ])('from %s to %s: %j', (date, endDate, problems) => {
    expect(findProblems(date, endDate)).toEqual(problems)
  })

  it('only with the battle hours, if the times were saved before', () => {
    expect(findProblems('5 12:00', '5 12:05', {})).toEqual(['isMeetupOutsideOfMaxBattleHours'])
    expect(findProblems('5 12:00', '5 13:00', { endDate: 'new' })).not.toContain('isQuillmarLiveEventInvalid')
  })
})
