import { dateTime } from '@/core/i18n/dateTime'
import { MIN_MEETUP_MINUTES } from './checkTimes'
import { coerceDateToMinutesInterval, getNextHalfHour } from './roundTimes'

/** Which wheel a value comes from. Both give a day and an hour. */
export type WheelKind = 'date' | 'time'

/** Who has chosen a time has not left yet. */
const LEAD_MINUTES = 2

const isInFuture = (time: string) => dateTime(time).isAfter(dateTime())

/** Whoever chooses a day first has not thought of the hour, and whoever chooses an hour that is over means tomorrow. */
export function adjustFirstStart(picked: string, kind: WheelKind): string {
  const now = dateTime()
  if (kind === 'date')
    return dateTime(picked).diff(now, 'minute') < LEAD_MINUTES ? getNextHalfHour(now) : picked
  return isInFuture(picked) ? picked : dateTime(picked).add(1, 'day').toISOString()
}

/** As for the start. An hour that comes too soon after it is one of the next day. */
export function adjustFirstEnd(start: string, picked: string, kind: WheelKind): string {
  const end = dateTime(picked)
  if (kind === 'date') return end.isAfter(start) ? picked : dateTime(start).add(1, 'hour').toISOString()
  const isLater = end.isAfter(dateTime(start).add(MIN_MEETUP_MINUTES, 'minute'))
  return isLater ? picked : end.add(1, 'day').toISOString()
}

/** The start that a pick leads to. One that is over is refused, and the meetup begins as soon as it can. */
export function chooseStart(start: string | undefined, picked: string, kind: WheelKind) {
  const isRefused = start !== undefined && !isInFuture(picked)
  const chosen = start === undefined ? adjustFirstStart(picked, kind) : picked
  const date = coerceDateToMinutesInterval(isRefused ? dateTime().add(LEAD_MINUTES, 'minute') : chosen)
  return { date, isRefused }
}

export const chooseEnd = (
  start: string | undefined,
  end: string | undefined,
  picked: string,
  kind: WheelKind,
): string =>
  coerceDateToMinutesInterval(
    end === undefined ? adjustFirstEnd(start ?? dateTime().toISOString(), picked, kind) : picked,
  )

/** Where the wheels of the start open before there is one: before the end, if that is soon. */
export function getInitialStartTimeIfNoStartDate(start: string | undefined, end: string | undefined): string {
  if (start) return start
  const now = dateTime()
  const halfHour = getNextHalfHour(now)
  if (!end || dateTime(end).isAfter(halfHour)) return halfHour
  const soonest = coerceDateToMinutesInterval(now.add(LEAD_MINUTES, 'minute'))
  const beforeEnd = dateTime(end).subtract(10, 'minute')
  return beforeEnd.isAfter(now) && !beforeEnd.isAfter(soonest) ? beforeEnd.toISOString() : soonest
}

export const getInitialEndTimeIfNoEndDate = (start: string | undefined, end: string | undefined): string =>
  end ?? dateTime(coerceDateToMinutesInterval(start)).add(1, 'hour').toISOString()
