import type { Map as View } from 'maplibre-gl'
import { addElement } from './controls'
import { keepFromMap } from './mapHits'
import { LatLng, type Place, Point, toPlace } from './points'

const NAMES = ['mapPane', 'overlayLayer', 'markerLayer', 'overlayMouseTarget', 'floatPane'] as const

/**
 * The elements that the page puts over the map. They are anchored at a place and moved along with it as a whole; their
 * pixels count from there. Only a new anchor makes everything on them redraw.
 */
export class MapPanes {
  readonly elements: Record<(typeof NAMES)[number], HTMLElement>
  private readonly root: HTMLElement
  private anchor: { lat: number; lng: number }

  constructor(private readonly view: View) {
    this.anchor = toPlace(view.getCenter())
    this.root = addElement(
      view.getCanvasContainer(),
      'position:absolute;left:50%;top:50%;width:0;height:0;will-change:transform',
    )
    keepFromMap(this.root)
    this.elements = Object.fromEntries(
      NAMES.map((name, index) => [
        name,
        addElement(this.root, `position:absolute;left:0;top:0;z-index:${100 + index}`),
      ]),
    ) as MapPanes['elements']
  }

  /** Anchors the panes at the centre of the map. */
  center() {
    this.anchor = toPlace(this.view.getCenter())
    this.root.style.transform = ''
  }

  /** Moves the panes with their anchor, and returns how far that is from the centre of the map, in pixels. */
  follow(): number {
    const { x, y } = this.getShift()
    this.root.style.transform = `translate(${x}px, ${y}px)`
    return Math.max(Math.abs(x), Math.abs(y))
  }

  private getShift() {
    const anchor = this.view.project(this.anchor)
    const middle = this.view.project(this.view.getCenter())
    return { x: anchor.x - middle.x, y: anchor.y - middle.y }
  }

  readonly projection = {
    fromLatLngToContainerPixel: (place: Place) => {
      const { lat, lng } = toPlace(place)
      // The world repeats to both sides, so this takes the copy that is nearest to the anchor.
      const worlds = Math.round((this.anchor.lng - lng) / 360)
      const { x, y } = this.view.project([lng + 360 * worlds, lat])
      return new Point(x, y)
    },
    fromContainerPixelToLatLng: ({ x, y }: Point) => new LatLng(this.view.unproject([x, y])),
    fromLatLngToDivPixel: (place: Place) => {
      const { x, y } = this.projection.fromLatLngToContainerPixel(place)
      const anchor = this.view.project(this.anchor)
      return new Point(x - anchor.x, y - anchor.y)
    },
  }
}
