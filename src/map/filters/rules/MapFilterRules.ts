import type { MapObjectType } from '../../record/MapObjectType'
import type { FilterableMapObject } from '../FilterableMapObject'

/** How a filter works with what has been chosen within it. */
export interface MapFilterRules {
  /** No other kinds pass. */
  mapObjectTypes: readonly MapObjectType[]
  /** Which objects of these kinds pass; without it they all do. */
  isShown?(mapObject: FilterableMapObject): boolean
  numActiveFilters?: number
  analyticsPayload?: object
}
