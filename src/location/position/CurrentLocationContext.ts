import type { PositionOptions } from '@capacitor/geolocation'
import { createContext, useContext, useSyncExternalStore } from 'react'
import { TimeMs } from '@/core/time/TimeMs'

export interface DevicePosition {
  /** Milliseconds since 1970. */
  timestamp: number
  coords: { latitude: number; longitude: number }
  /** How far off it may be, in metres. */
  accuracy?: number
}

/** For following the device, where a position from a moment ago won't do. */
export const FRESH_POSITION_OPTIONS: PositionOptions = {
  maximumAge: 0,
  timeout: 5 * TimeMs.SECOND,
  enableHighAccuracy: true,
}

interface PositionRequest {
  /** Whether to send the position to the backend. By default, the provider decides. */
  syncToBackend?: boolean
  /** If the known position is no older than this, it will do, and the device is not asked. */
  maxAgeMs?: number
  /**
   * True if somebody has tapped something that needs their location. The phone may then ask them to allow it, and the
   * precise one, too. Otherwise, it only gives what they have already allowed.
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
   * Asks the device for its position every five seconds until the returned function is called, and also right away if
   * no position is known.
   */
  watchPosition(): () => void
  /** The newest position that the device has given. Components should use `useCurrentPosition`. */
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

/** The device's latest position. Undefined if nothing has found it since the app started. */
export function useCurrentPosition(): DevicePosition | undefined {
  const { subscribe, getKnownPosition } = useCurrentLocation()
  return useSyncExternalStore(subscribe, getKnownPosition)
}
