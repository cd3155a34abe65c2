import { findClub } from '../clubs/findClub'
import { pictureOfClub } from '../clubs/pictureOfClub'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { isPlace } from '../location/isPlace'
import { findObject, findObjectsWithin } from '../map/objects/findObjects'
import type { MapObject } from '../map/objects/MapObject'
import { findMeetup } from '../meetups/findMeetup'
import type { Meetup } from '../meetups/Meetup'
import { meetupFacts } from '../meetups/meetupFacts'
import type { Subject } from '../subject'
import type { BackendData } from '../subjects'

function findPublicMeetup(data: BackendData, id: string): Meetup | null {
  const meetup = findMeetup(data, id)
  return meetup && !meetup.isPrivate ? meetup : null
}

const findEvent = ({ event }: MapObject, data: BackendData): Meetup | null =>
  event ? findPublicMeetup(data, (event as { id: string }).id) : null

/** The group of a meetup, unless it is private. */
const findPublicClub = ({ clubId }: Meetup, data: BackendData) => {
  const club = findClub(data, clubId)
  return club && !club.isPrivate && !club.hasLegalHold ? club : null
}

const fields: Fields = {
  Query: {
    publicMapObjectsById: (_source, { ids }, { data }) =>
      ids
        .map((id) => findObject(data.mapObjects, id))
        .filter((object) => object !== null)
        .filter((object) => object.park || findEvent(object, data)),
    publicEventsById: (_source, { ids }, { data }) => ids.flatMap((id) => findPublicMeetup(data, id) ?? []),
    communityAmbassadorMeetupsInLatLngBounds(_source, { input: { bounds } }, { data }) {
      if (!isPlace(bounds.sw) || !isPlace(bounds.ne))
        throw new Refusal('The box has a corner that is no place')
      return { mapObjects: findObjectsWithin(data.mapObjects, bounds, ['CA_EVENT', 'PARK'], false) }
    },
  },
  PublicMapObject: {
    event: (object: MapObject, _args, { data }) => findEvent(object, data),
  },
  PublicEvent: {
    ...meetupFacts,
    clubId: (meetup: Meetup, _args, { data }) => findPublicClub(meetup, data)?.id,
    clubName: (meetup: Meetup, _args, { data }) => findPublicClub(meetup, data)?.name,
    clubAvatarUrl(meetup: Meetup, _args, context) {
      const club = findPublicClub(meetup, context.data)
      return club && pictureOfClub(club, context)
    },
  },
}

/** What people without an account may know. */
export const publicWeb: Subject<null> = { createData: () => null, fields }
