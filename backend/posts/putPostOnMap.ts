import type { LatLng } from '../../src/core/geo/LatLng'
import { s2CellToken } from '../map/objects/s2CellToken'
import type { BackendData } from '../subjects'
import type { Post, PostOnMap } from './Post'

const CELL_LEVEL = 20

/** Creates a post, and its map object with this id. */
export function putPostOnMap(
  { mapObjects }: BackendData,
  id: string,
  place: LatLng,
  content: Pick<Post, 'photoIds' | 'body' | 'authorId' | 'visibility' | 'game'>,
): PostOnMap {
  const post = {
    id: `${id}-post`,
    createdAt: new Date().toISOString(),
    location: {
      latitude: place.lat,
      longitude: place.lng,
      cellId: s2CellToken(place.lat, place.lng, CELL_LEVEL),
      cellLevel: CELL_LEVEL,
    },
    ...content,
  }
  const object = { id, mapObjectType: 'POST' as const, isHidden: false, place, post }
  mapObjects.placed.set(post.id, object)
  return object
}
