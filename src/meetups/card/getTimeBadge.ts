import { dateTime } from '@/core/i18n/dateTime'
import { getBackendNow } from '@/core/time/getBackendNow'
import { parseTimestamp } from '@/core/time/parseTimestamp'
import type { MeetupTimes } from '../model/meetupTimes'

interface Meetup extends MeetupTimes {
  readonly seen?: boolean | null
}

/** No badge for a meetup that is over or has no end. */
export function getTimeBadge(
  { eventTime, eventEndTime, seen }: Meetup,
  now = getBackendNow(),
): 'TODAY' | 'NEW' | null {
  if (!eventEndTime || !parseTimestamp(eventEndTime).isAfter(now)) return null
  if (dateTime(now).isSameOrAfter(parseTimestamp(eventTime), 'day')) return 'TODAY'
  return seen ? null : 'NEW'
}
