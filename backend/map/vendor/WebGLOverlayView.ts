import { MVCObject } from './events'
import { LatLng } from './points'
import type { VendorMap } from './VendorMap'

/** Draws with each frame of a vector map. The app's layers have a canvas of their own, so `gl` is missing. */
export class WebGLOverlayView extends MVCObject {
  private map: VendorMap | null = null
  private frames: { unsubscribe(): void } | null = null
  onAdd() {}
  onContextRestored(_: object) {}
  onDraw(_: object) {}
  onRemove() {}

  getMap = () => this.map
  requestRedraw = () => this.map?.view.triggerRepaint()

  setMap(map: VendorMap | null) {
    if (map === this.map) return
    if (this.frames) {
      this.frames.unsubscribe()
      this.frames = null
      this.onRemove()
    }
    this.map = map
    queueMicrotask(() => {
      if (!map || this.map !== map || this.frames) return
      this.onAdd()
      this.onContextRestored({})
      const getCameraParams = () => ({
        center: new LatLng(map.getCenter()),
        zoom: map.getZoom(),
        heading: map.getHeading(),
        tilt: map.getTilt(),
      })
      this.frames = map.view.on('render', () => this.onDraw({ transformer: { getCameraParams } }))
      this.requestRedraw()
    })
  }
}
