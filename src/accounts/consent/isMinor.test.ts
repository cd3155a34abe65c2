import { afterEach, expect, it } from 'vitest'
import { dateTime } from '@/core/i18n/dateTime'
import { deviceClock, hearBackendTime } from '@/core/time/hearBackendTime'
import { isMinor } from './isMinor'

const { TZ } = process.env
afterEach(() => {
  process.env.TZ = TZ
  deviceClock.aheadMs = 0
})

it.each([
  ['2013-05-04', '2026-05-04T00:00', false],
  ['2013-05-04', '2026-05-03T23:59', true],
  ['2013-05-05', '2026-05-04T12:00', true],
  ['2026-05-04', '2026-05-04T12:00', true],
  ['1950-12-31', '2026-01-01T12:00', false],
  // On and around a leap day.
  ['2015-02-28', '2028-02-29T12:00', false],
  ['2015-03-01', '2028-02-29T12:00', true],
  ['2012-02-29', '2025-02-28T12:00', true],
  ['2012-02-29', '2025-03-01T00:00', false],
])('somebody born on %s is a minor at %s: %s', (birthday, now, expected) => {
  for (const zone of ['Pacific/Kiritimati', 'UTC', 'Pacific/Pago_Pago']) {
    process.env.TZ = zone
    expect(isMinor(dateTime(birthday).toDate(), dateTime(now).toDate())).toBe(expected)
  }
})

it('locks out no adult whose phone has lost the date', () => {
  hearBackendTime('Mon, 04 May 2076 12:00:00 GMT')
  expect(isMinor(new Date(2060, 4, 4))).toBe(false)
})
