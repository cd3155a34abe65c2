import { MVCObject } from './events'
import { GESTURES, preventMapHits, TAPS } from './mapHits'
import type { VendorMap } from './VendorMap'

/** Something that the page puts on the map. The page implements `onAdd`, `draw` and `onRemove`. */
export class OverlayView extends MVCObject {
  static preventMapHitsFrom = (element: Element) => preventMapHits(element, TAPS)
  static preventMapHitsAndGesturesFrom = (element: Element) => preventMapHits(element, [...TAPS, ...GESTURES])

  private map: VendorMap | null = null
  onAdd() {}
  draw() {}
  onRemove() {}

  getMap = () => this.map
  getPanes = () => this.map?.panes.elements ?? null
  getProjection = () => this.map?.panes.projection

  setMap(map: VendorMap | null) {
    if (map === this.map) return
    // An overlay is only added after the calling code has finished, as on the vendor's maps.
    if (this.map?.overlays.delete(this)) this.onRemove()
    this.map = map
    queueMicrotask(() => {
      if (!map || this.map !== map || map.overlays.has(this)) return
      map.overlays.add(this)
      this.onAdd()
      this.draw()
    })
  }
}
