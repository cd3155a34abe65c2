import { addNotification } from '../notifications/addNotification'
import type { BackendData } from '../subjects'
import type { Meetup } from './Meetup'

/** Tells people that somebody has invited them to a meetup. */
export function notifyInvited(
  data: BackendData,
  { id, name, clubId }: Meetup,
  senderId: string,
  personIds: readonly string[],
): void {
  const metadata = { clubId, eventId: id, eventName: name }
  for (const personId of personIds) {
    if (personId !== senderId) addNotification(data, personId, 'event_invite', senderId, metadata)
  }
}
