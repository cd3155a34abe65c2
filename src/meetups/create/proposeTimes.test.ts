import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { deviceClock, hearBackendTime } from '@/core/time/hearBackendTime'
import { TimeMs } from '@/core/time/TimeMs'
import { isLaterThanNow } from '../form/times/checkTimes'
import { proposeTimes } from './proposeTimes'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => {
  vi.useRealTimers()
  deviceClock.aheadMs = 0
})

/** "5 18:30" is half past six in the evening of the fifth, on the person's own clock. */
const at = (text: string) => {
  const [day, time] = text.split(' ')
  return new Date(`2030-01-0${day}T${time}`).toISOString()
}

it.each([
  ['5 12:00', undefined, '5 12:15', '5 13:15'],
  ['5 23:50', undefined, '6 00:05', '6 01:05'],
  ['5 21:40', TimeMs.DAY, '6 21:40', '6 22:40'],
])('at %s, %s ms ahead, proposes %s to %s', (now, offsetMs, date, endDate) => {
  vi.setSystemTime(at(now))
  expect(proposeTimes(offsetMs)).toEqual({ date: at(date), endDate: at(endDate) })
})

it('proposes a time that the backend accepts, even on a phone whose clock is slow', () => {
  vi.setSystemTime(at('5 09:00'))
  hearBackendTime(new Date(at('5 12:00')).toUTCString())
  const { date } = proposeTimes()
  expect([date, isLaterThanNow(date), isLaterThanNow(at('5 11:00'))]).toEqual([at('5 12:15'), true, false])
})

it.each([
  ['before they begin', '5 06:00', '5 10:00', '5 11:00'],
  ['while they last', '5 12:00', '5 12:15', '5 13:15'],
  ['until they end', '5 19:30', '5 19:45', '5 20:00'],
  ['when too little is left of them', '5 19:33', '6 10:00', '6 11:00'],
  ['at night', '5 23:50', '6 10:00', '6 11:00'],
  ['after the last of them', '6 19:50', '6 20:05', '6 21:05'],
])('proposes a time with battles: %s', (_, now, date, endDate) => {
  vi.setSystemTime(at(now))
  const hours = {
    battleOpenTime: at('4 10:00'),
    battleClosedTime: at('4 20:00'),
    inactiveTime: at('6 23:00'),
  }
  expect(proposeTimes(undefined, hours)).toEqual({ date: at(date), endDate: at(endDate) })
})
