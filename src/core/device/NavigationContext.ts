import { createContext, useContext } from 'react'
import { type GeoPoint, getUrlToLocation } from './mapsSearch'

export interface NavigationHandOff {
  /** Gives directions to a place: in a navigation app on the phone, otherwise by a maps search in the browser. */
  navigate(location: GeoPoint): Promise<void>
  openGoogleMapsInBrowser(latitude: number, longitude: number): void
  getUrlToLocation(location: GeoPoint): string
}

export const NavigationContext = createContext<NavigationHandOff>({
  navigate: async () => {},
  openGoogleMapsInBrowser: () => {},
  getUrlToLocation,
})

export const useNavigationProvider = (): NavigationHandOff => useContext(NavigationContext)
