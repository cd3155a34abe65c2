import { dateTime } from '@/core/i18n/dateTime'

type Time = Parameters<typeof dateTime>[0]

/** Meetups begin and end at multiples of this many minutes. */
export const MINUTES_INTERVAL = 5

export const getNextMinutesInterval = (minute: number): number =>
  MINUTES_INTERVAL * Math.ceil(minute / MINUTES_INTERVAL)

/**
 * Rounds up, but keeps the seconds. Setting the minutes would go back an hour at the end of summer time, so add them.
 */
export function coerceDateToMinutesInterval(time: Time): string {
  const date = dateTime(time)
  return date.add(getNextMinutesInterval(date.minute()) - date.minute(), 'minute').toISOString()
}

export function getNextHalfHour(time: Time): string {
  const date = dateTime(time)
  return date.add(30 - (date.minute() % 30), 'minute').toISOString()
}
