import { createContext, useContext } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import type { MapCamera } from './MapCamera'
import type { MapAdapter } from './providers/MapAdapter'

export interface MapInstance {
  /** Null while the map loads, and outside any map. */
  map: MapAdapter | null
  camera: MapCamera | null
  /** The map is on its way to the device's position. */
  isLoadingGeoLocation: boolean
  /** Shows where the device is, or was last. Says whether the device has told it. */
  recenterMap(): Promise<boolean>
  /** From now on the map follows the device, until somebody moves it; or no more. */
  setAutoCentering(isOn: boolean): void
  /**
   * Hears of taps on the map, where no marker is. The first listener that returns true has taken the tap: the others,
   * and the map itself, never hear of it.
   */
  addTapListener(listener: (place: LatLng) => boolean): () => void
}

export const MapInstanceContext = createContext<MapInstance>({
  map: null,
  camera: null,
  isLoadingGeoLocation: false,
  recenterMap: async () => false,
  setAutoCentering: () => {},
  addTapListener: () => () => {},
})

/** The map around a component: what is drawn inside a `MapContainer` reads and moves it by this. */
export const useMapInstance = (): MapInstance => useContext(MapInstanceContext)
