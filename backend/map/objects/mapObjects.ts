import { kebabCase } from 'es-toolkit'
import type { MapBounds } from '../../../src/core/geo/bounds'
import { requireUser } from '../../accounts/requireUser'
import { Refusal } from '../../graphql/Refusal'
import { isPlace } from '../../location/isPlace'
import { isOver } from '../../meetups/Meetup'
import { getPostForCaller } from '../../posts/getPostForCaller'
import type { Context, Subject } from '../../subject'
import { findObjectsWithin, type MapObjects } from './findObjects'
import { findObjectsById } from './findObjectsById'
import { ROUTE_TAGS } from './kinds/words'
import type { MapObject } from './MapObject'
import { placeRaidWithin } from './placeRaidWithin'
import { readRaid } from './readRaid'

/** Whether this is one of the map's own meetups and it is over. A new one takes its place. */
function isPastMeetup({ event }: MapObject, { data }: Context): boolean {
  const meetup = data.meetups.known.get((event as { id: string } | undefined)?.id ?? '')
  return meetup !== undefined && !meetup.mapObjectId && isOver(meetup)
}

const findWithin = (
  context: Context,
  { sw, ne }: MapBounds,
  kinds: readonly string[],
  wantsFew = false,
): MapObject[] => {
  if (!isPlace(sw) || !isPlace(ne)) throw new Refusal('The box has a corner that is no place')
  const found = findObjectsWithin(context.data.mapObjects, { sw, ne }, kinds, wantsFew)
  return found.filter(
    (object) => !isPastMeetup(object, context) && (!object.post || getPostForCaller(context, object)),
  )
}

/** Each game shows only its own meetups. */
const isOfGame = (event: unknown, game: string): boolean => (Object(event).game ?? game) === game

/** Whether a gym has a flare or a raid. */
const isActive = (gym: MapObject): boolean =>
  (gym.mrlGym as { beacons: unknown[] }).beacons.length > 0 || readRaid(gym) !== null

/** The objects on the map. They exist everywhere in the world, and are the same for everybody, except for posts. */
export const mapObjects: Subject<MapObjects> = {
  createData: () => ({ known: new Map(), placed: new Map(), crowd: null }),
  fields: {
    Query: {
      mapObjectsById: (_source, { ids }, { data }) => findObjectsById(data, ids),
      realityChannelMapObjectsInLatLngBounds(_source, { input }, context) {
        const { bounds, sources, limitDropCount, realityChannelId } = input
        const kinds = sources.flatMap(({ dropTypes }) => dropTypes)
        const game = context.data.activity.channels.find(({ id }) => id === realityChannelId)?.game
        return findWithin(context, bounds, kinds, Boolean(limitDropCount)).filter(
          ({ event }) => !game || isOfGame(event, game),
        )
      },
      mapObjectsInLatLngBounds(_source, { input: { bounds, mapObjectTypes } }, context) {
        if (mapObjectTypes.join() === 'MRL_GYM') placeRaidWithin(context.data.mapObjects, bounds)
        return findWithin(context, bounds, mapObjectTypes)
      },
      nearbyActivePois: (_source, { input }, context) =>
        findWithin(context, input.bounds, ['MRL_GYM']).filter(isActive),
      mrlRouteTagList: () => ROUTE_TAGS.map((tag) => ({ key: kebabCase(tag), translation: tag })),
    },
    Mutation: {
      reportRoute(_source, _args, context) {
        requireUser(context)
        return { success: true }
      },
    },
  },
}
