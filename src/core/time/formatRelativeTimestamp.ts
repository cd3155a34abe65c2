import type { ConfigType } from 'dayjs'
import { dateTime } from '../i18n/dateTime'
import { formatDateTime } from './formatDateTime'

/** Only the time for today and the future, day and time for this year, and the full date for older times. */
export function formatRelativeTimestamp(time: ConfigType): string {
  const moment = dateTime(time)
  const now = dateTime()
  if (moment.isAfter(now.startOf('day'))) return formatDateTime(moment, 'time')
  return formatDateTime(moment, moment.isAfter(now.startOf('year')) ? 'shortDateAndTime' : 'dateAndTime')
}
