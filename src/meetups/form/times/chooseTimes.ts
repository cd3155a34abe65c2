import { dateTime } from '@/core/i18n/dateTime'
import { getBackendNow } from '@/core/time/getBackendNow'
import { MIN_MEETUP_MINUTES } from './checkTimes'
import { coerceDateToMinutesInterval, getNextHalfHour } from './roundTimes'

/** Which picker a value comes from. Both report a date with a time. */
export type PickerKind = 'date' | 'time'

/** The shortest time between selecting a start and the start itself. */
const LEAD_MINUTES = 2

const isInFuture = (time: string) => dateTime(time).isAfter(dateTime(getBackendNow()))

/**
 * Corrects the first start that is picked. If it has passed, a picked day gets the next half hour, and a picked time
 * moves to the next day.
 */
export function adjustFirstStart(picked: string, kind: PickerKind): string {
  const now = dateTime(getBackendNow())
  if (kind === 'date')
    return dateTime(picked).diff(now, 'minute') < LEAD_MINUTES ? getNextHalfHour(now) : picked
  return isInFuture(picked) ? picked : dateTime(picked).add(1, 'day').toISOString()
}

/**
 * The same for the first end. If it is too soon, a picked day gives an hour after the start, and a picked time moves to
 * the next day.
 */
export function adjustFirstEnd(start: string, picked: string, kind: PickerKind): string {
  const end = dateTime(picked)
  if (kind === 'date') return end.isAfter(start) ? picked : dateTime(start).add(1, 'hour').toISOString()
  const isLater = end.isAfter(dateTime(start).add(MIN_MEETUP_MINUTES, 'minute'))
  return isLater ? picked : end.add(1, 'day').toISOString()
}

/** The start after a pick. One in the past is refused and replaced by the earliest possible start. */
export function chooseStart(start: string | undefined, picked: string, kind: PickerKind) {
  const isRefused = start !== undefined && !isInFuture(picked)
  const chosen = start === undefined ? adjustFirstStart(picked, kind) : picked
  const date = coerceDateToMinutesInterval(
    isRefused ? dateTime(getBackendNow()).add(LEAD_MINUTES, 'minute') : chosen,
  )
  return { date, isRefused }
}

export const chooseEnd = (
  start: string | undefined,
  end: string | undefined,
  picked: string,
  kind: PickerKind,
): string =>
  coerceDateToMinutesInterval(
    end === undefined
      ? adjustFirstEnd(start ?? dateTime(getBackendNow()).toISOString(), picked, kind)
      : picked,
  )

/** What the start's pickers show before one is selected: the next half hour, or an earlier time if the end is soon. */
export function getInitialStartTimeIfNoStartDate(start: string | undefined, end: string | undefined): string {
  if (start) return start
  const now = dateTime(getBackendNow())
  const halfHour = getNextHalfHour(now)
  if (!end || dateTime(end).isAfter(halfHour)) return halfHour
  const soonest = coerceDateToMinutesInterval(now.add(LEAD_MINUTES, 'minute'))
  const beforeEnd = dateTime(end).subtract(10, 'minute')
  return beforeEnd.isAfter(now) && !beforeEnd.isAfter(soonest) ? beforeEnd.toISOString() : soonest
}

export const getInitialEndTimeIfNoEndDate = (start: string | undefined, end: string | undefined): string =>
  end ?? dateTime(coerceDateToMinutesInterval(start)).add(1, 'hour').toISOString()
