import { dateTime } from '@/core/i18n/dateTime'

/** Earliest and latest time in ISO 8601, and the minutes that the wheel offers: all of them by default. */
export interface WheelLimits {
  min?: string
  max?: string
  minuteValues?: number[] | number | string
}

/** Moves a time to the next minute that the wheel offers. Returns local time, since the wheel ignores offsets. */
function toOfferedTime(
  isoDate: string,
  { minuteValues }: WheelLimits,
  direction: 'later' | 'earlier',
): string {
  const time = dateTime(isoDate)
  const sign = direction === 'later' ? 1 : -1
  const offered = String(minuteValues ?? time.minute()).split(',')
  const distances = offered.map((minute) => (60 + sign * (Number(minute) - time.minute())) % 60)
  return time.add(sign * Math.min(...distances), 'minute').format('YYYY-MM-DDTHH:mm:00')
}

export const getWheelRange = (limits: WheelLimits) => ({
  min: limits.min && toOfferedTime(limits.min, limits, 'later'),
  max: limits.max && toOfferedTime(limits.max, limits, 'earlier'),
})

/**
 * Where the wheel starts. It has to be a time on the wheel, since that is the result if nobody turns it. A time before
 * or after the limits moves to the nearest day within them, at the same hour if possible.
 */
export function getWheelStart(isoDate: string, limits: WheelLimits): string {
  const { min, max } = getWheelRange(limits)
  const isOffered = (time: string) => !(min && time < min) && !(max && time > max)
  const start = toOfferedTime(isoDate, limits, 'later')
  if (isOffered(start)) return start
  const nearest = (min && start < min ? min : max)!
  const atSameHour = nearest.slice(0, 10) + start.slice(10)
  return isOffered(atSameHour) ? atSameHour : nearest
}
