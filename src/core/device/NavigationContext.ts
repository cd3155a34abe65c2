import { createContext, useContext } from 'react'
import { type GeoPoint, getUrlToLocation } from './mapsSearch'

export interface NavigationHandOff {
  /** Leads the person to a place: with a navigation app of the phone, else with a maps search in the browser. */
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
