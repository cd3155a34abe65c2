import { kebabCase } from 'es-toolkit'
import type { MapBounds } from '../../../src/core/geo/bounds'
import { signedIn } from '../../accounts/signedIn'
import { Refusal } from '../../graphql/Refusal'
import { isPlace } from '../../location/isPlace'
import type { Subject } from '../../subject'
import type { BackendData } from '../../subjects'
import { findObject, findObjectsWithin, type MapObjects } from './findObjects'
import { ROUTE_TAGS } from './kinds/words'
import type { MapObject } from './MapObject'
import { placeRaidWithin } from './placeRaidWithin'
import { readRaid } from './readRaid'

const findWithin = (
  data: BackendData,
  { sw, ne }: MapBounds,
  kinds: readonly string[],
  wantsFew = false,
): MapObject[] => {
  if (!isPlace(sw) || !isPlace(ne)) throw new Refusal('The box has a corner that is no place')
  return findObjectsWithin(data.mapObjects, { sw, ne }, kinds, wantsFew)
}

/** Whether a gym has a flare or a raid. */
const isActive = (gym: MapObject): boolean =>
  (gym.mrlGym as { beacons: unknown[] }).beacons.length > 0 || readRaid(gym) !== null

/** The objects on the map. They exist everywhere in the world, and are the same for everybody. */
export const mapObjects: Subject<MapObjects> = {
  createData: () => ({ known: new Map(), placed: new Map(), crowd: null }),
  fields: {
    Query: {
      mapObjectsById: (_source, { ids }, { data }) =>
        ids.map((id) => findObject(data.mapObjects, id)).filter((object) => object !== null),
      realityChannelMapObjectsInLatLngBounds(_source, { input }, { data }) {
        const { bounds, sources, limitDropCount } = input
        const kinds = sources.flatMap(({ dropTypes }) => dropTypes)
        return findWithin(data, bounds, kinds, Boolean(limitDropCount))
      },
      mapObjectsInLatLngBounds(_source, { input: { bounds, mapObjectTypes } }, { data }) {
        if (mapObjectTypes.join() === 'MRL_GYM') placeRaidWithin(data.mapObjects, bounds)
        return findWithin(data, bounds, mapObjectTypes)
      },
      nearbyActivePois: (_source, { input }, { data }) =>
        findWithin(data, input.bounds, ['MRL_GYM']).filter(isActive),
      mrlRouteTagList: () => ROUTE_TAGS.map((tag) => ({ key: kebabCase(tag), translation: tag })),
    },
    Mutation: {
      reportRoute(_source, _args, context) {
        signedIn(context)
        return { success: true }
      },
    },
  },
}
