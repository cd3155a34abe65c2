import type { ConfigType } from 'dayjs'
import { dateTime } from '../i18n/dateTime'

/** The time alone for today and the future, day and time for this year, and the full date for older times. */
export function formatRelativeTimestamp(time: ConfigType): string {
  const moment = dateTime(time)
  const now = dateTime()
  if (moment.isAfter(now.startOf('day'))) return moment.format('LT')
  return moment.format(moment.isAfter(now.startOf('year')) ? 'MMM Do LT' : 'lll')
}
