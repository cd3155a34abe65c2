import { createContext, useContext } from 'react'
import type { FilterableMapObject } from '../filters/FilterableMapObject'

export interface MapObjectFiltering {
  /** Whether the choices of the list of what is near let an object through. */
  canRenderMapObject(mapObject: Pick<FilterableMapObject, 'mapObjectType' | 'mrlGym'>): boolean
}

export const MapObjectFilteringContext = createContext<MapObjectFiltering>({
  canRenderMapObject: () => true,
})

export const useMapObjectFiltering = (): MapObjectFiltering => useContext(MapObjectFilteringContext)
