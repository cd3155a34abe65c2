import { type ComponentType, type ReactNode, useMemo, useState } from 'react'
import { isPlainWeb } from '../platform/platform'
import { type GeoPoint, getUrlToLocation, openGoogleMapsInBrowser } from './mapsSearch'
import { Navigation, type NavigationApp } from './Navigation'
import { NavigationContext, type NavigationHandOff } from './NavigationContext'

export interface SelectNavigationAppDrawerProps {
  isOpen: boolean
  apps: NavigationApp[]
  /** Rejects when the app does not open. */
  onSelect(app: NavigationApp): Promise<void>
  close(): void
}

interface NavigationProviderProps {
  /** Lets people choose among several apps. Without it they get the maps search. */
  SelectNavigationAppDrawer?: ComponentType<SelectNavigationAppDrawerProps>
  children: ReactNode
}

const openApp = ({ id }: NavigationApp, { latitude, longitude }: GeoPoint): Promise<void> =>
  Navigation.navigate({ app: id, latitude, longitude })

export const NavigationProvider = ({ SelectNavigationAppDrawer, children }: NavigationProviderProps) => {
  const [availableNavigationApps, setAvailableNavigationApps] = useState<NavigationApp[]>([])
  /** The destination, while the person chooses a navigation app. */
  const [location, setLocation] = useState<GeoPoint>()

  const handOff = useMemo<NavigationHandOff>(
    () => ({
      getUrlToLocation,
      openGoogleMapsInBrowser,
      async navigate(point) {
        // Browsers have no navigation apps, and some block a tab that is not opened during the tap itself.
        const { apps } = isPlainWeb ? { apps: [] } : await Navigation.getInstalledApps()
        const [app, ...others] = apps
        if (!app || (others.length && !SelectNavigationAppDrawer))
          return openGoogleMapsInBrowser(point.latitude, point.longitude)
        if (!others.length) return openApp(app, point)
        setAvailableNavigationApps(apps)
        setLocation(point)
      },
    }),
    [SelectNavigationAppDrawer],
  )

  // The list of apps stays, so that the drawer does not go blank while it slides out.
  const close = () => setLocation(undefined)

  const onSelect = async (app: NavigationApp) => {
    close()
    if (location) await openApp(app, location)
  }

  return (
    <NavigationContext value={handOff}>
      {children}
      {SelectNavigationAppDrawer && (
        <SelectNavigationAppDrawer
          isOpen={Boolean(location)}
          apps={availableNavigationApps}
          onSelect={onSelect}
          close={close}
        />
      )}
    </NavigationContext>
  )
}
