import { dateTime } from '@/core/i18n/dateTime'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import { isOutsideBattleWindows } from '@/raids/rules/isOutsideBattleWindows'

/** A meetup has to be longer than this. */
export const MIN_MEETUP_MINUTES = 14

export const MAX_MEETUP_DURATION_HOURS = 72
export const MAX_MEETUP_DURATION_MS = MAX_MEETUP_DURATION_HOURS * TimeMs.HOUR

/** The battle hours of a power spot: those of one day, which repeat daily until `inactiveTime`. */
export interface MaxBattleHours {
  readonly activeTime?: string | null
  readonly inactiveTime?: string | null
  readonly battleOpenTime?: string | null
  readonly battleClosedTime?: string | null
}

/** When a live event starts and ends, in local time. */
export interface LiveEventTimes {
  readonly localStartTime?: string | null
  readonly localEndTime?: string | null
}

/** Also true if the end is before the start. */
export const isMeetupTooShort = (start: string, end: string): boolean =>
  !dateTime(start).isBefore(dateTime(end).subtract(MIN_MEETUP_MINUTES, 'minute'))

export const isMeetupTooLong = (start: string, end: string): boolean =>
  dateTime(end).diff(start) > MAX_MEETUP_DURATION_MS

export const isMeetupOutsideOfMaxBattleHours = (
  start: string | undefined,
  end: string | undefined,
  hours: MaxBattleHours | undefined,
): boolean =>
  Boolean(start && end && hours) &&
  isOutsideBattleWindows(start!, end!, hours!.battleOpenTime, hours!.battleClosedTime, hours!.inactiveTime)

/** A meetup can start up to an hour before its live event. A live event without hours allows any start. */
export function isTaggedQuillmarLiveEventValid(
  liveEvent: LiveEventTimes | null | undefined,
  start: string | undefined,
): boolean {
  if (!start || !liveEvent?.localStartTime || !liveEvent.localEndTime) return true
  const opens = dateTime(liveEvent.localStartTime).subtract(1, 'hour')
  return !dateTime(start).isBefore(opens) && dateTime(start).isBefore(liveEvent.localEndTime)
}

const toMinutes = (time: ReturnType<typeof dateTime>) => Math.floor(time.valueOf() / TimeMs.MINUTE)

/** Compares whole minutes, so a start within the current minute counts as past. */
export const isLaterThanNow = (start: string): boolean =>
  toMinutes(dateTime(start)) > toMinutes(dateTime(getBackendNow()))
