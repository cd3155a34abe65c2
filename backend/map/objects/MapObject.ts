import type { MapObjectType } from '../../../src/map/record/MapObjectType'
import type { Post } from '../../posts/Post'

/** A thing on the map, with the record of its kind under the name that the schema gives it. */
export interface MapObject {
  id: string
  mapObjectType: MapObjectType
  isHidden: boolean
  place: { lat: number; lng: number }
  post?: Post
  [kind: string]: unknown
}
