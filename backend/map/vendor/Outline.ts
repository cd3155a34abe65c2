import { OverlayView } from './OverlayView'
import type { Place } from './points'
import type { VendorMap } from './VendorMap'

export interface Stroke {
  map?: VendorMap
  strokeColor?: string
  strokeWeight?: number
  strokeOpacity?: number
  /** Outlines with a higher one lie above the others. */
  zIndex?: number
}

/** A shape on the ground that is not filled, and lets taps through. */
export class Outline extends OverlayView {
  private readonly picture = document.createElementNS('http://www.w3.org/2000/svg', 'svg')
  private readonly outline: SVGElement

  constructor(
    shape: 'polygon' | 'polyline',
    private readonly corners: Place[],
    { map, strokeColor = '#000', strokeWeight = 3, strokeOpacity = 1, zIndex = 0 }: Stroke,
  ) {
    super()
    this.picture.style.cssText = `position:absolute;overflow:visible;pointer-events:none;z-index:${zIndex}`
    this.outline = document.createElementNS('http://www.w3.org/2000/svg', shape)
    const look = {
      fill: 'none',
      stroke: strokeColor,
      'stroke-width': strokeWeight,
      'stroke-opacity': strokeOpacity,
      'stroke-linecap': 'round',
      'stroke-linejoin': 'round',
    }
    for (const [name, value] of Object.entries(look)) this.outline.setAttribute(name, String(value))
    this.picture.append(this.outline)
    if (map) this.setMap(map)
  }

  override onAdd() {
    this.getPanes()!.overlayLayer.append(this.picture)
  }
  override draw() {
    const points = this.corners.map((corner) => this.getProjection()!.fromLatLngToDivPixel(corner))
    this.outline.setAttribute('points', points.map(({ x, y }) => `${x},${y}`).join(' '))
  }
  override onRemove() {
    this.picture.remove()
  }
}
