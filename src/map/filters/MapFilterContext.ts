import { type ComponentType, createContext, useContext } from 'react'
import type { MapObjectType } from '../record/MapObjectType'
import type { FilterableMapObject } from './FilterableMapObject'
import { type MapFilterChoices, NO_MAP_FILTER_CHOICES } from './MapFilterChoices'
import type { MapFilterType } from './MapFilterType'
import type { FilterMenuModalProps } from './web/FilterMenuModal'

/** A filter that somebody has selected, with whatever has been chosen within it. */
export interface MapFilter {
  mapFilterType: MapFilterType
  choices?: MapFilterChoices[keyof MapFilterChoices]
  /** The kinds of objects that the backend must send for it. */
  getMapObjectTypes(): readonly MapObjectType[]
  /** The objects that match the filter, in the same order. */
  filterMapObjects<Item extends FilterableMapObject>(mapObjects: readonly Item[]): readonly Item[]
  /** The number of choices made within the filter. */
  getNumActiveFilters(): number
  /** Data about the choices, for analytics. */
  getAnalyticsPayload(): object
}

/** What the discovery site provides for the menus of its filters. The app has none of it, as it opens them as panes. */
export interface WebFilterMenus {
  menuVariant: FilterMenuModalProps['variant']
  FilterMenuModal: ComponentType<FilterMenuModalProps>
}

export interface MapFilters {
  /** In the order of their selection. */
  selectedMapFilters: readonly MapFilter[]
  /** The channel keeps this selection until another one is made there. */
  setSelectedMapFilterTypes(types: readonly string[]): void
  /** The choices are the same in all channels, and are kept while their filter is not selected. */
  mapFilterChoices: MapFilterChoices
  setMapFilterChoices<Type extends keyof MapFilterChoices>(type: Type, choices: MapFilterChoices[Type]): void
  webMenus?: WebFilterMenus
}

export const MapFilterContext = createContext<MapFilters>({
  selectedMapFilters: [],
  setSelectedMapFilterTypes: () => {},
  mapFilterChoices: NO_MAP_FILTER_CHOICES,
  setMapFilterChoices: () => {},
})

/** What the map is narrowed to. Without a filter it shows everything. */
export const useMapFilters = (): MapFilters => useContext(MapFilterContext)
