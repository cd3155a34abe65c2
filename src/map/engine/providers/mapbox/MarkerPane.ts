import type { Map as MapLibreMap } from 'maplibre-gl'
import type { LatLng } from '@/core/geo/LatLng'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import type { Placed } from '../MapAdapter'

/** In degrees. Further on, another copy of the world may be the nearest one to a marker. */
const FAR = 1

/**
 * Holds a map's markers. They move as one until the zoom changes: the provider's own markers are each placed anew with every
 * frame, on a layer of their own, which costs more than to draw the map.
 */
export class MarkerPane {
  private readonly pane = document.createElement('div')
  private readonly places = new Map<HTMLElement, LatLng>()
  /** The corner of the pane. */
  private origin: LatLng
  private zoom: number

  constructor(private readonly map: MapLibreMap) {
    this.origin = map.getCenter()
    this.zoom = map.getZoom()
    this.pane.style.cssText = 'position:absolute;top:0;left:0;will-change:transform'
    map.getCanvasContainer().append(this.pane)
    this.movePane()
    map.on('move', () => this.follow())
    // Between two pixels, pictures and texts are blurred.
    map.on('moveend', () => this.movePane(Math.round))
  }

  add(place: LatLng, element: HTMLElement): Placed {
    element.style.position = 'absolute'
    this.places.set(element, place)
    this.place(element, place)
    this.pane.append(element)
    return {
      remove: () => {
        this.places.delete(element)
        element.remove()
      },
    }
  }

  private follow(): void {
    const center = this.map.getCenter()
    const zoom = this.map.getZoom()
    if (zoom !== this.zoom || Math.abs(wrapLongitude(center.lng - this.origin.lng)) > FAR) {
      this.origin = center
      this.zoom = zoom
      for (const [element, place] of this.places) this.place(element, place)
    }
    this.movePane()
  }

  private movePane(round = (pixel: number) => pixel): void {
    const { x, y } = this.project(this.origin)
    this.pane.style.transform = `translate(${round(x)}px, ${round(y)}px)`
  }

  private place(element: HTMLElement, place: LatLng): void {
    const [pixel, corner] = [this.project(place), this.project(this.origin)]
    element.style.transform = `translate(${pixel.x - corner.x}px, ${pixel.y - corner.y}px)`
  }

  /** Into the copy of the world that is in the middle. */
  private project({ lat, lng }: LatLng) {
    const { lng: middle } = this.map.getCenter()
    return this.map.project([middle + wrapLongitude(lng - middle), lat])
  }
}
