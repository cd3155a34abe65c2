import { createContext, useContext } from 'react'
import type { FilterableMapObject } from '../../filters/FilterableMapObject'
import type { RaidFilters } from './matchesRaidFilters'

export const NO_RAID_FILTERS: RaidFilters = { type: null, tiers: [], bosses: [] }

export interface MapObjectFiltering {
  raidFilters: RaidFilters
  setRaidFilters(filters: RaidFilters): void
  hasFiltersSet: boolean
  /** Whether an object matches the filters of the list of what is nearby. */
  canRenderMapObject(mapObject: Pick<FilterableMapObject, 'mrlGym'>): boolean
}

export const MapObjectFilteringContext = createContext<MapObjectFiltering>({
  raidFilters: NO_RAID_FILTERS,
  setRaidFilters: () => {},
  hasFiltersSet: false,
  canRenderMapObject: () => true,
})

export const useMapObjectFiltering = (): MapObjectFiltering => useContext(MapObjectFilteringContext)
