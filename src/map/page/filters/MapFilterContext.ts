import { createContext, useContext } from 'react'
import type { MapObjectType } from '@/map/objects/record/MapObjectType'
import type { MapFilterType } from './MapFilterType'

/** What the filters read of a map object. */
export interface FilterableMapObject {
  readonly mapObjectType: string
  readonly mrlGym?: { readonly beacons?: readonly unknown[] } | null
}

/** A filter that somebody has chosen, with whatever has been chosen within it. */
export interface MapFilter {
  mapFilterType: MapFilterType
  /** The kinds of objects that the backend must send for it. */
  getMapObjectTypes(): readonly MapObjectType[]
  /** Those that it lets through, in their order. */
  filterMapObjects<Item extends FilterableMapObject>(mapObjects: readonly Item[]): readonly Item[]
  /** How much has been chosen within it. */
  getNumActiveFilters(): number
  /** What it adds when the choice is told to analytics. */
  getAnalyticsPayload?(): object
}

export interface MapFilters {
  selectedMapFilters: readonly MapFilter[]
  /** The channel keeps this choice until another one is made there. */
  setSelectedMapFilterTypes(types: readonly string[]): void
}

export const MapFilterContext = createContext<MapFilters>({
  selectedMapFilters: [],
  setSelectedMapFilterTypes: () => {},
})

/** What the map is narrowed to. Without a filter it shows everything. */
export const useMapFilters = (): MapFilters => useContext(MapFilterContext)
