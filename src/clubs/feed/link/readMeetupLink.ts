import { QueryKeys } from '@/core/navigation/routes/QueryKeys'

const KEYS = QueryKeys.clubs.feed

/** The meetup that the address of a group's meetups names, and what the link opens. */
export interface MeetupLink {
  eventId: string
  /** Those who can't check in see the details instead of the question, and are told why. */
  target: 'card' | 'details' | 'checkIn'
}

export function readMeetupLink(search: string): MeetupLink | null {
  const query = new URLSearchParams(search)
  const isOn = (key: string) => !['', 'false'].includes(query.get(key) ?? '')
  const eventId = query.get(KEYS.eventId)
  if (!eventId) return null
  if (isOn(KEYS.showCheckIn)) return { eventId, target: 'checkIn' }
  return { eventId, target: isOn(KEYS.showMeetupDetails) ? 'details' : 'card' }
}
