import type { Backend } from '../backend/createBackend'
import { createMeetup, type Meetup } from '../backend/meetups/Meetup'
import type { LatLng } from '../src/core/geo/LatLng'

/** Puts an ambassador's meetup on the map. Its name is also its id. */
export function putCommunityMeetup(
  { data: { meetups, mapObjects } }: Backend,
  name: string,
  place: LatLng,
  details: Partial<Meetup> = {},
): void {
  meetups.known.set(
    name,
    createMeetup({ id: name, name, place, badgeGrants: ['MARKED_CA_EVENT'], ...details }),
  )
  mapObjects.placed.set(name, {
    id: `of ${name}`,
    mapObjectType: 'CA_EVENT',
    isHidden: false,
    place,
    event: { id: name },
  })
}
