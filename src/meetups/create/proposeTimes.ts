import { dateTime } from '@/core/i18n/dateTime'
import { getBackendNow } from '@/core/time/getBackendNow'
import { TimeMs } from '@/core/time/TimeMs'
import { getBattleWindows } from '@/raids/rules/getBattleWindows'
import { type MaxBattleHours, MIN_MEETUP_MINUTES } from '../form/times/checkTimes'
import { coerceDateToMinutesInterval, MINUTES_INTERVAL } from '../form/times/roundTimes'

/** How far from now a meetup starts if the person has not selected a time. */
export const DEFAULT_MEETUP_START_OFFSET_MS = 15 * TimeMs.MINUTE
export const DEFAULT_MEETUP_DURATION_MS = TimeMs.HOUR

type Time = ReturnType<typeof dateTime>

/** The first window of battle hours that is long enough for a meetup. */
function findBattles(start: Time, hours: MaxBattleHours | undefined) {
  const { battleOpenTime, battleClosedTime, inactiveTime } = hours ?? {}
  if (!battleOpenTime || !battleClosedTime) return
  return getBattleWindows(battleOpenTime, battleClosedTime, inactiveTime)
    .map(({ opens, closes }) => ({
      from: dateTime(coerceDateToMinutesInterval(opens.isAfter(start) ? opens : start)),
      until: closes.subtract(closes.minute() % MINUTES_INTERVAL, 'minute'),
    }))
    .find(({ from, until }) => until.diff(from, 'minute', true) > MIN_MEETUP_MINUTES)
}

/**
 * The times that the form for a new meetup suggests. At a place with battles they lie in the next battle window. If
 * there is none left, they are outside the battle hours, and the form warns of that.
 */
export function proposeTimes(offsetMs = DEFAULT_MEETUP_START_OFFSET_MS, hours?: MaxBattleHours) {
  const start = dateTime(coerceDateToMinutesInterval(dateTime(getBackendNow()).add(offsetMs, 'millisecond')))
  const battles = findBattles(start, hours)
  const date = battles?.from ?? start
  const end = date.add(DEFAULT_MEETUP_DURATION_MS, 'millisecond')
  const endDate = battles?.until.isBefore(end) ? battles.until : end
  return { date: date.toISOString(), endDate: endDate.toISOString() }
}
