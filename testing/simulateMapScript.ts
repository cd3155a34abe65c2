import { vi } from 'vitest'
import { StillView } from '../backend/map/vendor/StillView'
import type { VendorMap } from '../backend/map/vendor/VendorMap'
import { createVendorClasses } from '../backend/map/vendor/vendorClasses'

/** One list for all tests in a file, since the app loads the map's classes only once. */
const maps: VendorMap[] = []

/**
 * Simulates the map vendor's script for one test, since the test DOM runs no scripts. Maps can be opened and moved, are
 * 400 pixels wide and 600 high, and draw nothing. In tests that don't call this, the script never loads. Returns the
 * list of open maps.
 */
export function simulateMapScript(): VendorMap[] {
  maps.length = 0
  vi.spyOn(HTMLElement.prototype, 'clientWidth', 'get').mockReturnValue(400)
  vi.spyOn(HTMLElement.prototype, 'clientHeight', 'get').mockReturnValue(600)
  const append = document.head.append.bind(document.head)
  vi.spyOn(document.head, 'append').mockImplementation((...nodes) => {
    const address = nodes[0] instanceof HTMLScriptElement ? nodes[0].src : ''
    const callback = address && new URL(address).searchParams.get('callback')
    if (!callback) return append(...nodes)
    const classes = createVendorClasses(StillView as never, '')
    class ListedMap extends classes.Map {
      constructor(...given: ConstructorParameters<typeof classes.Map>) {
        super(...given)
        maps.push(this)
      }
    }
    Object.assign(window, { google: { maps: { ...classes, Map: ListedMap } } })
    queueMicrotask(() => (window as unknown as Record<string, () => void>)[callback]!())
  })
  return maps
}
