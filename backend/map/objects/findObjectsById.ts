import { bringToMap, idOnMap } from '../../meetups/putOnMap'
import type { BackendData } from '../../subjects'
import { findObject } from './findObjects'
import type { MapObject } from './MapObject'

/** The objects that exist, in the order of the ids. */
export function findObjectsById(data: BackendData, ids: readonly string[]): MapObject[] {
  bringToMap(data, ({ id }) => ids.includes(idOnMap(id)))
  return ids.map((id) => findObject(data.mapObjects, id)).filter((object) => object !== null)
}
