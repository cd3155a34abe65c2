import { dateTime } from '@/core/i18n/dateTime'

/** ISO 8601, and the minutes that the wheel offers; all of them when they are missing. */
export interface WheelLimits {
  min?: string
  max?: string
  minuteValues?: number[] | number | string
}

/** Moves a time to the nearest minute that the wheel offers. The wheel reads hours and overlooks their offset. */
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
 * Where the wheel starts. Left alone it returns just that, so it has to be a time that it can show. One that lies on an
 * earlier or later day keeps its hour, if it can.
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
