import { TimeMs } from '../time/TimeMs'
import { isAppPath } from '../url/isAppPath'
import { BaseStorage } from './BaseStorage'

/** After this time, people no longer expect the link that they once followed to open. */
const LIFETIME_MS = TimeMs.DAY

class PendingRouteStorage extends BaseStorage<{ route: string; routeSetAt: number }> {
  setRoute(path: string): void {
    this.set('routeSetAt', Date.now())
    this.set('route', path)
  }

  /** The waiting path, or an empty text. Never an address outside the app, whatever is stored. */
  getRoute(): string {
    const route = this.get('route') ?? ''
    const isFresh = Date.now() - (this.get('routeSetAt') ?? 0) < LIFETIME_MS
    return isFresh && isAppPath(route) ? route : ''
  }

  /** Returns the path and removes it. */
  consume(): string {
    const route = this.getRoute()
    this.clearRoute()
    return route
  }

  /** Call this at a logout: the path must not open for the next person. */
  clearRoute(): void {
    if (this.get('route')) this.set('route', '')
  }
}

/**
 * A path to open as soon as a signed-in person sees the app. It is stored, because a phone may close the app while the
 * person is elsewhere. It shares its record with the theme.
 */
export const PendingRouteStore = new PendingRouteStorage('ThemeStore', { route: '' })
