import type { MapObjectType } from '../../record/MapObjectType'
import type { FilterableMapObject } from '../FilterableMapObject'

/** What a filter shows, with the choices that are made within it. */
export interface MapFilterRules {
  /** The kinds of objects that the filter shows. */
  mapObjectTypes: readonly MapObjectType[]
  /** Which objects of these kinds it shows. All of them, if this is missing. */
  isShown?(mapObject: FilterableMapObject): boolean
  numActiveFilters?: number
  analyticsPayload?: object
}
