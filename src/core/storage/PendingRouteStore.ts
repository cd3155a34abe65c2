import { TimeMs } from '../time/TimeMs'
import { isAppPath } from '../url/isAppPath'
import { BaseStorage } from './BaseStorage'

/** Who comes back later than this no longer thinks of the link that they have followed. */
const LIFETIME_MS = TimeMs.DAY

class PendingRouteStorage extends BaseStorage<{ route: string; routeSetAt: number }> {
  setRoute(path: string): void {
    this.set('routeSetAt', Date.now())
    this.set('route', path)
  }

  /** The path that waits, or the empty text. Never an address elsewhere, whatever the device holds. */
  getRoute(): string {
    const route = this.get('route') ?? ''
    const isFresh = Date.now() - (this.get('routeSetAt') ?? 0) < LIFETIME_MS
    return isFresh && isAppPath(route) ? route : ''
  }

  /** The same, once. */
  consume(): string {
    const route = this.getRoute()
    this.clearRoute()
    return route
  }

  /** What waits for one person is not for the next. */
  clearRoute(): void {
    if (this.get('route')) this.set('route', '')
  }
}

/**
 * A path to open as soon as a signed-in person has the app before them. It outlives the page: a phone may close the app
 * while its person looks elsewhere. It shares its record with the theme.
 */
export const PendingRouteStore = new PendingRouteStorage('ThemeStore', { route: '' })
