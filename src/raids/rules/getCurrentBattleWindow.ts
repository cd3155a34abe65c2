import { range } from 'es-toolkit'
import { dateTime } from '@/core/i18n/dateTime'
import { getBackendNow } from '@/core/time/getBackendNow'
import { atMinuteOfDay } from './atMinuteOfDay'

/** How many days to look ahead at most, for a battle that lasts longer. */
const MAX_DAYS = 14

type Time = string | null | undefined

/**
 * When a power spot's battle is open today: from one minute of the day to another, which may be on the next day. The
 * battle returns each day while the power spot is active. Between two of these windows, this gives the first day's.
 */
export function getCurrentBattleWindow(
  activeFrom: Time,
  activeUntil: Time,
  battleDay: Time,
  openMinute: number,
  closeMinute: number,
) {
  if (!battleDay) return null
  const firstDay = dateTime(battleDay)
  const getWindow = (day: number) => ({
    start: atMinuteOfDay(firstDay.add(day, 'day'), openMinute),
    end: atMinuteOfDay(firstDay.add(openMinute < closeMinute ? day : day + 1, 'day'), closeMinute),
  })
  const first = getWindow(0)
  const now = dateTime(getBackendNow())
  const isActive = activeFrom && activeUntil && !now.isBefore(activeFrom) && !now.isAfter(activeUntil)
  if (!isActive || now.isBefore(first.end)) return first
  const days = Math.min(Math.abs(dateTime(activeUntil).diff(first.start, 'day')), MAX_DAYS)
  const isCurrent = ({ start, end }: typeof first) =>
    !end.isAfter(activeUntil) && !now.isBefore(start) && !now.isAfter(end)
  return (
    range(1, days + 1)
      .map(getWindow)
      .find(isCurrent) ?? first
  )
}
