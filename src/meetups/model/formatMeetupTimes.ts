import { dateTime } from '@/core/i18n/dateTime'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import type { MeetupTimes } from './meetupTimes'

/** The formats of dates and times, which are in the person's own language and time zone. */
const FULL_DATE = 'll'
const SHORT_DATE = 'MMM D'
const TIME = 'LT'

const read = ({ eventTime, eventEndTime }: MeetupTimes) => ({
  start: parseTimestamp(eventTime),
  end: eventEndTime ? parseTimestamp(eventEndTime) : null,
})

const join = (start: string, end: string | undefined): string =>
  end && end !== start ? `${start} - ${end}` : start

/** "6:00 PM - 7:00 PM" */
export function getEventTimeRange(times: MeetupTimes): string {
  const { start, end } = read(times)
  return join(start.format(TIME), end?.format(TIME))
}

/** "Mar 5, 2026 - Mar 6, 2026" */
export function getEventDateRange(times: MeetupTimes): string {
  const { start, end } = read(times)
  return join(start.format(FULL_DATE), end?.format(FULL_DATE))
}

/** "Mar 5 - Mar 6" in the present year */
export function getEventConciseDateRange(times: MeetupTimes): string {
  const { start, end } = read(times)
  const isShort =
    end && !start.isSame(end, 'day') && [end, dateTime()].every((time) => time.isSame(start, 'year'))
  const format = isShort ? SHORT_DATE : FULL_DATE
  return join(start.format(format), end?.format(format))
}

/** "Mar 5, 2026  6:00 PM - 7:00 PM", or "Mar 5 6:00 PM - Mar 6 1:00 AM" */
export function getEventDateAndTimeRange(times: MeetupTimes): string {
  const { start, end } = read(times)
  if (!end || start.isSame(end, 'day')) return `${start.format(FULL_DATE)}  ${getEventTimeRange(times)}`
  const format = `${start.isSame(end, 'year') ? SHORT_DATE : FULL_DATE} ${TIME}`
  return `${start.format(format)} - ${end.format(format)}`
}
