import { dateTime } from '@/core/i18n/dateTime'
import { formatDateTime } from '@/core/time/formatDateTime'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import type { MeetupTimes } from './meetupTimes'

const read = ({ eventTime, eventEndTime }: MeetupTimes) => ({
  start: parseTimestamp(eventTime),
  end: eventEndTime ? parseTimestamp(eventEndTime) : null,
})

function formatRange(times: MeetupTimes, format: 'time' | 'date' | 'shortDate'): string {
  const { start, end } = read(times)
  const texts = [start, end].flatMap((time) => (time ? formatDateTime(time, format) : []))
  return [...new Set(texts)].join(' - ')
}

/** "6:00 PM - 7:00 PM" */
export const getEventTimeRange = (times: MeetupTimes): string => formatRange(times, 'time')

/** "Mar 5, 2026 - Mar 6, 2026" */
export const getEventDateRange = (times: MeetupTimes): string => formatRange(times, 'date')

/** "Mar 5 - Mar 6" in the current year */
export function getEventConciseDateRange(times: MeetupTimes): string {
  const { start, end } = read(times)
  const isShort =
    end && !start.isSame(end, 'day') && [end, dateTime()].every((time) => time.isSame(start, 'year'))
  return formatRange(times, isShort ? 'shortDate' : 'date')
}

/** "Mar 5, 2026  6:00 PM - 7:00 PM", or "Mar 5 6:00 PM - Mar 6 1:00 AM" */
export function getEventDateAndTimeRange(times: MeetupTimes): string {
  const { start, end } = read(times)
  if (!end || start.isSame(end, 'day')) return `${formatDateTime(start, 'date')}  ${getEventTimeRange(times)}`
  const format = start.isSame(end, 'year') ? 'shortDate' : 'date'
  return [start, end]
    .map((time) => `${formatDateTime(time, format)} ${formatDateTime(time, 'time')}`)
    .join(' - ')
}
