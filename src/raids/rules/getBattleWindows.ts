import { range } from 'es-toolkit'
import { dateTime } from '@/core/i18n/dateTime'

const MAX_DAYS = 14

type Time = string | null | undefined

/** When a battle is open on each day: the hours of its first day repeat until the power spot disappears. */
export function getBattleWindows(firstStart: Time, firstEnd: Time, until: Time) {
  const [opens, closes] = [dateTime(firstStart), dateTime(firstEnd)]
  const days = Math.min(Math.abs(dateTime(until).diff(opens, 'day')), MAX_DAYS) || 0
  return range(0, days + 1)
    .map((day) => ({ opens: opens.add(day, 'day'), closes: closes.add(day, 'day') }))
    .filter((window) => window.closes.isSameOrBefore(until))
}
