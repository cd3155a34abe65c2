import { createContext, useContext } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import type { MapCamera } from './MapCamera'
import type { MapAdapter } from './providers/MapAdapter'

export interface MapInstance {
  /** Null while the map loads, and outside any map. */
  map: MapAdapter | null
  camera: MapCamera | null
  /** `recenterMap` is waiting for the device's position. */
  isLoadingGeoLocation: boolean
  /**
   * Moves the map to the device's position, or to the last known one. Resolves to false if the device didn't report
   * any.
   */
  recenterMap(): Promise<boolean>
  /**
   * Switches following the device on or off, and returns whether it was on. Following also ends when the person moves the
   * map.
   */
  setAutoCentering(isOn: boolean): boolean
  /**
   * Listens to taps on the map outside of markers. A listener that returns true has handled the tap: later listeners
   * and the map's `onClick` are not called.
   */
  addTapListener(listener: (place: LatLng) => boolean): () => void
}

export const MapInstanceContext = createContext<MapInstance>({
  map: null,
  camera: null,
  isLoadingGeoLocation: false,
  recenterMap: async () => false,
  setAutoCentering: () => false,
  addTapListener: () => () => {},
})

/** The map around a component. Anything inside a `MapContainer` reads and moves it through this. */
export const useMapInstance = (): MapInstance => useContext(MapInstanceContext)
