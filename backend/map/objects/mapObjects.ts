import { Refusal } from '../../graphql/Refusal'
import { isPlace } from '../../location/isPlace'
import type { Subject } from '../../subject'
import { findObject, findObjectsWithin, type MapObjects } from './findObjects'

/** What stands on the map. There is something wherever somebody looks, and it is the same for all. */
export const mapObjects: Subject<MapObjects> = {
  createData: () => ({ known: new Map(), placed: new Map(), crowd: null }),
  fields: {
    Query: {
      mapObjectsById: (_source, { ids }, { data }) =>
        ids.map((id) => findObject(data.mapObjects, id)).filter((object) => object !== null),
      realityChannelMapObjectsInLatLngBounds(_source, { input }, { data }) {
        const { bounds, sources, limitDropCount } = input
        if (!isPlace(bounds.sw) || !isPlace(bounds.ne))
          throw new Refusal('The box has a corner that is no place')
        const kinds = sources.flatMap(({ dropTypes }) => dropTypes)
        return findObjectsWithin(data.mapObjects, bounds, kinds, Boolean(limitDropCount))
      },
    },
  },
}
