import type { PositionOptions } from '@capacitor/geolocation'
import { createContext, useContext, useSyncExternalStore } from 'react'
import { TimeMs } from '@/core/time/TimeMs'

export interface DevicePosition {
  /** Milliseconds since 1970. */
  timestamp: number
  coords: { latitude: number; longitude: number }
}

/** For those who follow the device: where it was a moment ago won't do. */
export const FRESH_POSITION_OPTIONS: PositionOptions = {
  maximumAge: 0,
  timeout: 5 * TimeMs.SECOND,
  enableHighAccuracy: true,
}

interface PositionRequest {
  /** Whether the backend is told the position. It is by default. */
  syncToBackend?: boolean
  /** A known position that is not older will do, and then the device is not asked. */
  maxAgeMs?: number
  /**
   * Somebody has tapped what needs their place, so the phone may ask them for it, and for the precise one. Otherwise, it
   * tells only what is allowed already.
   */
  mayAsk?: boolean
}

export interface CurrentLocation {
  /** Asks the device for its position. Undefined when the position is unknown or not allowed; never rejects. */
  getCurrentPosition(
    options?: PositionOptions,
    request?: PositionRequest,
  ): Promise<DevicePosition | undefined>
  /**
   * Asks the device every five seconds, until the returned function is called, and at once where its position is not
   * known.
   */
  watchPosition(): () => void
  /** The newest position that the device has given. Components take `useCurrentPosition`. */
  getKnownPosition(): DevicePosition | undefined
  subscribe(onPosition: () => void): () => void
}

export const CurrentLocationContext = createContext<CurrentLocation>({
  getCurrentPosition: async () => undefined,
  watchPosition: () => () => {},
  getKnownPosition: () => undefined,
  subscribe: () => () => {},
})

export const useCurrentLocation = (): CurrentLocation => useContext(CurrentLocationContext)

/** Where the device is, as far as anybody has asked since the app has started. */
export function useCurrentPosition(): DevicePosition | undefined {
  const { subscribe, getKnownPosition } = useCurrentLocation()
  return useSyncExternalStore(subscribe, getKnownPosition)
}
