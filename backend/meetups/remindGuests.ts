import { findClub } from '../clubs/findClub'
import { addNotification } from '../notifications/addNotification'
import type { BackendData } from '../subjects'
import { hasStarted, isOpenForCheckIn } from './Meetup'

/** Tells people who are going to a meetup that it is about to begin, once for each start that its host has set. */
export function remindGuests(data: BackendData): void {
  for (const meetup of data.meetups.known.values()) {
    const { id: eventId, name: eventName, answers, clubId, creatorId, remindedOf, startsAt } = meetup
    if (!isOpenForCheckIn(meetup) || hasStarted(meetup) || remindedOf === startsAt) continue
    meetup.remindedOf = startsAt
    const about = { clubId, clubName: findClub(data, clubId)?.name, eventId, eventName }
    for (const [guestId, answer] of answers)
      if (answer === 'ACCEPTED') addNotification(data, guestId, 'event_soon', creatorId, about)
  }
}
