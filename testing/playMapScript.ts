import { vi } from 'vitest'
import { StillView } from '../backend/map/vendor/StillView'
import { createVendorClasses } from '../backend/map/vendor/vendorClasses'

/**
 * Plays the map vendor's script for one test, as this window runs none. Maps open and move, 400 pixels wide and 600
 * high, but draw nothing. Without it their script does not come.
 */
export function playMapScript(): void {
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(400)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const append = document.head.append.bind(document.head)
  vi.spyOn(document.head, 'append').mockImplementation((...nodes) => {
    const address = nodes[0] instanceof HTMLScriptElement ? nodes[0].src : ''
    const callback = address && new URL(address).searchParams.get('callback')
    if (!callback) return append(...nodes)
    Object.assign(window, { google: { maps: createVendorClasses(StillView as never, '') } })
    queueMicrotask(() => (window as unknown as Record<string, () => void>)[callback]!())
  })
}
