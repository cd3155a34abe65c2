import type { LatLng } from '@/core/geo/LatLng'
import type { Point } from '@/core/geo/mercator'
import { wrapLongitude } from '@/core/geo/wrapLongitude'
import type { MapLine, Placed } from './MapAdapter'

const SVG = 'http://www.w3.org/2000/svg'

/** In degrees. If the map moves farther than this, another copy of the world may be the nearest one to a marker. */
const FAR = 1

/** What the pane has to know of its map. */
interface PaneMap {
  getCenter(): LatLng
  getZoom(): number
  /** Null if the place is out of sight. */
  project(place: LatLng): Point | null
  /**
   * Whether the camera looks straight down, so that all places move by the same distance while the zoom stays the same.
   */
  isFlat: boolean
}

/**
 * Holds a map's markers and moves them together until the zoom changes. Positioned one by one in every frame, each on
 * its own compositing layer, they would cost more than drawing the map.
 */
export class MarkerPane {
  private readonly pane = document.createElement('div')
  /** Functions that put each thing where it belongs in the pane. */
  private readonly things = new Map<Element, () => void>()
  /** The place at the pane's upper left corner. */
  private origin: LatLng
  private zoom: number

  constructor(
    container: HTMLElement,
    private readonly map: PaneMap,
  ) {
    this.origin = map.getCenter()
    this.zoom = map.getZoom()
    this.pane.style.cssText = 'position:absolute;top:0;left:0;will-change:transform'
    container.append(this.pane)
    this.rest()
  }

  private add(thing: Element, place: () => void): Placed {
    this.things.set(thing, place)
    place()
    this.pane.append(thing)
    return {
      remove: () => {
        this.things.delete(thing)
        thing.remove()
      },
    }
  }

  /** Taps on a marker don't reach the map. */
  addMarker(place: LatLng, element: HTMLElement): Placed {
    const stop = (event: Event) => event.stopPropagation()
    element.addEventListener('click', stop)
    element.style.position = 'absolute'
    const marker = this.add(element, () => {
      const pixel = this.project(place)
      element.style.visibility = pixel ? '' : 'hidden'
      if (pixel) element.style.transform = `translate(${pixel.x}px, ${pixel.y}px)`
    })
    return {
      remove() {
        marker.remove()
        element.removeEventListener('click', stop)
      },
    }
  }

  /** For maps that draw no lines themselves. */
  addPath(places: readonly LatLng[], lines: readonly MapLine[]): Placed {
    const drawing = document.createElementNS(SVG, 'svg')
    drawing.style.cssText =
      'position:absolute;width:1px;height:1px;overflow:visible;pointer-events:none;z-index:-1;fill:none;stroke-linecap:round;stroke-linejoin:round'
    for (const { color, width } of lines) {
      const line = document.createElementNS(SVG, 'polyline')
      line.style.cssText = `stroke:${color};stroke-width:${width}`
      drawing.append(line)
    }
    return this.add(drawing, () => {
      const pixels = places.flatMap((place) => this.project(place) ?? [])
      const points = pixels.map(({ x, y }) => `${x},${y}`).join(' ')
      for (const line of drawing.children) line.setAttribute('points', points)
    })
  }

  /** Call it whenever the map has moved. */
  follow(): void {
    const center = this.map.getCenter()
    const zoom = this.map.getZoom()
    const isFar = Math.abs(wrapLongitude(center.lng - this.origin.lng)) > FAR
    if (zoom !== this.zoom || isFar || !this.map.isFlat) {
      this.origin = center
      this.zoom = zoom
      for (const place of this.things.values()) place()
    }
    this.movePane()
  }

  /** Call it once the map is at rest. Between two pixels, pictures and text would be blurred. */
  rest = (): void => this.movePane(Math.round)

  private movePane(round = (pixel: number) => pixel): void {
    const corner = this.map.project(this.origin)!
    this.pane.style.transform = `translate(${round(corner.x)}px, ${round(corner.y)}px)`
  }

  /** Where a place lies in the pane. */
  private project(place: LatLng): Point | null {
    const [pixel, corner] = [this.map.project(place), this.map.project(this.origin)!]
    return pixel && { x: pixel.x - corner.x, y: pixel.y - corner.y }
  }
}
