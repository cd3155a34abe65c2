import type { Map as MapLibreMap } from 'maplibre-gl'
import type { LatLng } from '@/core/geo/LatLng'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import type { Placed } from '../MapAdapter'

/** In degrees. If the map moves farther than this, another copy of the world may be the nearest one to a marker. */
const FAR = 1

/**
 * Holds a map's markers and moves them together until the zoom changes. MapLibre's own markers are positioned one by
 * one in every frame, each on its own compositing layer, which costs more than drawing the map.
 */
export class MarkerPane {
  private readonly pane = document.createElement('div')
  private readonly places = new Map<HTMLElement, LatLng>()
  /** The place at the pane's upper left corner. */
  private origin: LatLng
  private zoom: number

  constructor(private readonly map: MapLibreMap) {
    this.origin = map.getCenter()
    this.zoom = map.getZoom()
    this.pane.style.cssText = 'position:absolute;top:0;left:0;will-change:transform'
    map.getCanvasContainer().append(this.pane)
    this.movePane()
    map.on('move', () => this.follow())
    // Rounded once the map rests: between two pixels, pictures and texts are blurred.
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

  /** Uses the copy of the world that is nearest to the map's centre. */
  private project({ lat, lng }: LatLng) {
    const { lng: middle } = this.map.getCenter()
    return this.map.project([middle + wrapLongitude(lng - middle), lat])
  }
}
