import { dateTime } from '@/core/i18n/dateTime'

type Time = Parameters<typeof dateTime>[0]

/** Meetups begin and end on these minutes. */
export const MINUTES_INTERVAL = 5

export const getNextMinutesInterval = (minute: number): number =>
  MINUTES_INTERVAL * Math.ceil(minute / MINUTES_INTERVAL)

/** Rounds up. Seconds stay as they are. */
export function coerceDateToMinutesInterval(time: Time): string {
  const date = dateTime(time)
  return date.minute(getNextMinutesInterval(date.minute())).toISOString()
}

export function getNextHalfHour(time: Time): string {
  const date = dateTime(time)
  return date.minute(date.minute() < 30 ? 30 : 60).toISOString()
}
