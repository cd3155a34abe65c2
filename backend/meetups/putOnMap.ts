import type { BackendData } from '../subjects'
import type { Meetup } from './Meetup'

export const idOnMap = (meetupId: string): string => `made-${meetupId}`

/** Puts the meetup on the map for everybody, unless it is private or has no place. */
export function putOnMap(
  { mapObjects: { placed } }: BackendData,
  { id, place, isPrivate, badgeGrants }: Meetup,
): void {
  if (!place || isPrivate) placed.delete(id)
  else {
    const mapObjectType = badgeGrants.length ? 'CA_EVENT' : 'EVENT'
    placed.set(id, { id: idOnMap(id), mapObjectType, isHidden: false, place, event: { id } })
  }
}

/** Puts some of the town's own meetups on the map. They are only there once somebody has requested them. */
export function bringToMap(data: BackendData, isWanted: (meetup: Meetup) => boolean): void {
  for (const meetup of data.meetups.known.values()) {
    const isOnMap = meetup.mapObjectId || data.mapObjects.placed.has(meetup.id)
    if (!isOnMap && isWanted(meetup)) putOnMap(data, meetup)
  }
}
