import { BaseStorage } from './BaseStorage'

class PendingRouteStorage extends BaseStorage<{ route: string }> {
  setRoute = (path: string) => this.set('route', path)

  /** The path to open now, or the empty text; it is given once. */
  consume(): string {
    const route = this.get('route') ?? ''
    this.set('route', '')
    return route
  }
}

/** A path to open after the next session check. It shares its record with the theme. */
export const PendingRouteStore = new PendingRouteStorage('ThemeStore', { route: '' })
