import { vi } from 'vitest'
import { StillView } from '../backend/map/vendor/StillView'
import type { VendorMap } from '../backend/map/vendor/VendorMap'
import { createVendorClasses } from '../backend/map/vendor/vendorClasses'

/** The classes are loaded once, whatever test comes next. */
const maps: VendorMap[] = []

/**
 * Plays the map vendor's script for one test, as this window runs none. Maps open and move, 400 pixels wide and 600
 * high, but draw nothing. Without it their script does not come. Gives the maps, as they open.
 */
export function playMapScript(): VendorMap[] {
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
