import { t } from '../i18n/useTranslation'
import { padTwoDigits } from '../text/padTwoDigits'
import { TimeMs } from './TimeMs'

/** "mm-ss" has no hours and keeps counting minutes past 60. "auto" is the same once less than an hour is left. */
export type CountdownFormat = 'auto' | 'mm-ss' | 'dd-hh-mm-ss'

const TEXTS = {
  days: 'TIME_DAY_SHORT',
  hours: 'TIME_HOUR_SHORT',
  minutes: 'TIME_MINUTE_SHORT',
  seconds: 'TIME_SECOND_SHORT',
} as const

const UNITS = Object.keys(TEXTS) as (keyof typeof TEXTS)[]

export interface TimeLeft {
  /** `distance` is in milliseconds, and negative when the time has passed. */
  remaining: Record<'distance' | (typeof UNITS)[number], number>
  /** In two digits each; more than 9 days are "9+". */
  formatted: Record<(typeof UNITS)[number], string>
  /** Such as "04m 00s"; empty when the time has passed. */
  timeRemainingString: string
}

export function getTimeLeft(countdownTime: number, format?: CountdownFormat): TimeLeft {
  const distance = countdownTime - Date.now()
  const count = (unit: number) => Math.floor(Math.max(distance, 0) / unit)
  const hasMinutesOnly = format === 'mm-ss' || (format === 'auto' && distance < TimeMs.HOUR)
  const remaining = {
    distance,
    days: hasMinutesOnly ? 0 : count(TimeMs.DAY),
    hours: hasMinutesOnly ? 0 : count(TimeMs.HOUR) % 24,
    minutes: hasMinutesOnly ? count(TimeMs.MINUTE) : count(TimeMs.MINUTE) % 60,
    seconds: count(TimeMs.SECOND) % 60,
  }
  const formatted = {
    days: remaining.days > 9 ? '9+' : String(padTwoDigits(remaining.days)),
    hours: String(padTwoDigits(remaining.hours)),
    minutes: String(padTwoDigits(remaining.minutes)),
    seconds: String(padTwoDigits(remaining.seconds)),
  }
  const largest = UNITS.findIndex((unit) => remaining[unit] > 0)
  const shown = largest < 0 ? [] : UNITS.slice(largest)
  return {
    remaining,
    formatted,
    timeRemainingString: shown.map((unit) => t(TEXTS[unit], { value: formatted[unit] })).join(' '),
  }
}
