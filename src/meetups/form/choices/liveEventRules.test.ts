import { expect, it } from 'vitest'
import { formatLiveEventDays } from './formatLiveEventDays'
import { isQuillmarLiveEventDisabled } from './isQuillmarLiveEventDisabled'

const PARADE = {
  location: { latitude: 52, longitude: 4 },
  restrictTaggingByLocation: true,
  geofenceRadiusMeters: 1000,
}

// A hundredth of a degree of latitude is 1113 metres.
it.each([
  ['near its live event', PARADE, { latitude: 52.008, longitude: 4 }, false],
  ['too far from its live event', PARADE, { latitude: 52.01, longitude: 4 }, true],
  ['without a place', PARADE, undefined, true],
  ['with only half of its place known', PARADE, { latitude: 52, longitude: 0 }, true],
  [
    'far from a live event that is everywhere',
    { ...PARADE, restrictTaggingByLocation: false },
    undefined,
    false,
  ],
  ['far from a live event whose place is unknown', { ...PARADE, location: null }, undefined, false],
  [
    'near a live event without a radius',
    { ...PARADE, geofenceRadiusMeters: null },
    { latitude: 52.001, longitude: 4 },
    true,
  ],
])('decides whether a live event is disabled for a meetup %s', (_, liveEvent, place, isDisabled) => {
  expect(isQuillmarLiveEventDisabled(liveEvent, place)).toBe(isDisabled)
})

it.each([
  [{ localStartTime: '2026-06-30T10:00:00', localEndTime: '2026-06-30T20:00:00' }, 'June 30, 2026'],
  [
    { localStartTime: '2026-06-30T10:00:00', localEndTime: '2026-07-01T02:00:00' },
    'June 30, 2026 - July 01, 2026',
  ],
  [{ localStartTime: '2026-06-30T10:00:00', endTimestamp: '2026-07-09T10:00:00' }, 'June 30, 2026'],
  [
    { startTimestamp: '2026-07-08T10:00:00', endTimestamp: '2026-07-09T10:00:00' },
    'July 08, 2026 - July 09, 2026',
  ],
])('%j is on %s', (liveEvent, days) => {
  expect(formatLiveEventDays(liveEvent)).toBe(days)
})
