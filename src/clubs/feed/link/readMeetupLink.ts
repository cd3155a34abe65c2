import { QueryKeys } from '@/core/navigation/routes/QueryKeys'

const KEYS = QueryKeys.clubs.feed

/** A meetup that the address of its group's meetups names, and what the link opens of it. */
export interface MeetupLink {
  eventId: string
  /** The question to check in falls back to the details, where people are told why they can't. */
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
