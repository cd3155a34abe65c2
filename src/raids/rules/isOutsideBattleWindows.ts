import { range } from 'es-toolkit'
import { dateTime } from '@/core/i18n/dateTime'

const MOST_DAYS = 14

type Time = string | null | undefined

/**
 * Whether something does not fit into the battle's hours on any day. The hours are those of its first day, and return
 * each day until the power spot goes.
 */
export function isOutsideBattleWindows(
  start: string,
  end: string,
  windowStart: Time,
  windowEnd: Time,
  until: Time,
): boolean {
  const [opens, closes] = [dateTime(windowStart), dateTime(windowEnd)]
  const days = Math.min(Math.abs(dateTime(until).diff(opens, 'day')), MOST_DAYS) || 0
  return !range(0, days + 1).some((day) => {
    const [from, to] = [opens.add(day, 'day'), closes.add(day, 'day')]
    return to.isSameOrBefore(until) && from.isSameOrBefore(start) && to.isSameOrAfter(end)
  })
}
