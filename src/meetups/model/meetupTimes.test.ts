import { expect, it } from 'vitest'
import { canCheckInTime, isMeetupOver } from './meetupTimes'

const at = (time: string) => Date.parse(`2026-03-05T${time}Z`)
const withEnd = { eventTime: '2026-03-05T18:00:00Z', eventEndTime: '2026-03-05T19:00:00Z' }
const withoutEnd = { eventTime: String(at('18:00')), eventEndTime: null }

it.each([
  [withEnd, '17:45:00.000', false],
  [withEnd, '17:45:00.001', true],
  [withEnd, '18:59:59.999', true],
  [withEnd, '19:00:00.000', false],
  [withoutEnd, '17:45:00.001', true],
  [withoutEnd, '19:00:00.000', true],
  [withoutEnd, '19:00:00.001', false],
])('from %j, people can check in at %s: %s', (times, time, isOpen) => {
  expect(canCheckInTime(times, at(time))).toBe(isOpen)
})

it.each([
  [withEnd, '18:59:59.999', false],
  [withEnd, '19:00', true],
  [withoutEnd, '17:59', false],
  [withoutEnd, '18:00', true],
])('%j is over at %s: %s', (times, time, isOver) => {
  expect(isMeetupOver(times, at(time))).toBe(isOver)
})
