import { canSeeClub, findClub } from '../clubs/findClub'
import { pictureOfClub } from '../clubs/pictureOfClub'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { isPlace } from '../location/isPlace'
import { findObjectsWithin } from '../map/objects/findObjects'
import { findObjectsById } from '../map/objects/findObjectsById'
import type { MapObject } from '../map/objects/MapObject'
import { findVisibleMeetup } from '../meetups/findMeetup'
import { isOver, type Meetup } from '../meetups/Meetup'
import { meetupFacts } from '../meetups/meetupFacts'
import { bringToMap } from '../meetups/putOnMap'
import type { Subject } from '../subject'
import type { BackendData } from '../subjects'

/** These pages show what strangers may know, whoever asks. */
const findPublicMeetup = (data: BackendData, id: string) => findVisibleMeetup({ data, caller: null }, id)

const findEvent = ({ event }: MapObject, data: BackendData): Meetup | null =>
  event ? findPublicMeetup(data, (event as { id: string }).id) : null

const isComingUp = (meetup: Meetup | null): boolean => meetup !== null && !isOver(meetup)

/** The group of a meetup, unless it is private. */
const findPublicClub = ({ clubId }: Meetup, data: BackendData) => {
  const club = findClub(data, clubId)
  return club && canSeeClub(club, null) ? club : null
}

const fields: Fields = {
  Query: {
    publicMapObjectsById: (_source, { ids }, { data }) =>
      findObjectsById(data, ids).filter((object) => object.park || findEvent(object, data)),
    publicEventsById: (_source, { ids }, { data }) => ids.flatMap((id) => findPublicMeetup(data, id) ?? []),
    communityAmbassadorMeetupsInLatLngBounds(_source, { input: { bounds } }, { data }) {
      if (!isPlace(bounds.sw) || !isPlace(bounds.ne))
        throw new Refusal('The box has a corner that is no place')
      bringToMap(data, ({ badgeGrants }) => badgeGrants.length > 0)
      const found = findObjectsWithin(data.mapObjects, bounds, ['CA_EVENT', 'PARK'], false)
      return { mapObjects: found.filter((object) => object.park || isComingUp(findEvent(object, data))) }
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
