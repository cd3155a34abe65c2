import type { LatLng } from '@/core/geo/LatLng'

/** A function, because the base class only exists once Google's script has loaded. */
export const createMarkerClass = (maps: typeof google.maps) =>
  class Marker extends maps.OverlayView {
    constructor(
      private readonly place: LatLng,
      private readonly element: HTMLElement,
    ) {
      super()
      element.style.position = 'absolute'
      maps.OverlayView.preventMapHitsFrom(element)
    }

    override onAdd(): void {
      this.getPanes()!.overlayMouseTarget.append(this.element)
    }

    override draw(): void {
      const pixel = this.getProjection().fromLatLngToDivPixel(new maps.LatLng(this.place))
      if (pixel) this.element.style.transform = `translate(${pixel.x}px, ${pixel.y}px)`
    }

    override onRemove(): void {
      this.element.remove()
    }
  }
