import type { PositionOptions } from '@capacitor/geolocation'
import { createContext, useContext } from 'react'

export interface DevicePosition {
  /** Milliseconds since 1970. */
  timestamp: number
  coords: { latitude: number; longitude: number }
}

export interface CurrentLocation {
  /** Asks the device where it is. Nothing comes when it does not know or may not tell; it never fails. */
  getCurrentPosition(options?: PositionOptions): Promise<DevicePosition | undefined>
}

export const CurrentLocationContext = createContext<CurrentLocation>({
  getCurrentPosition: async () => undefined,
})

export const useCurrentLocation = (): CurrentLocation => useContext(CurrentLocationContext)
