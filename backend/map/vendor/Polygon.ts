import { OverlayView } from './OverlayView'
import type { Place } from './points'
import type { VendorMap } from './VendorMap'

interface Options {
  paths: Place[]
  map?: VendorMap
  strokeColor?: string
  strokeWeight?: number
  strokeOpacity?: number
}

/** An outline on the ground, which lets taps through. */
export class Polygon extends OverlayView {
  private readonly picture = document.createElementNS('http://www.w3.org/2000/svg', 'svg')
  private readonly outline = document.createElementNS('http://www.w3.org/2000/svg', 'polygon')
  private readonly corners: Place[]

  constructor({ paths, map, strokeColor = '#000', strokeWeight = 3, strokeOpacity = 1 }: Options) {
    super()
    this.corners = paths
    this.picture.style.cssText = 'position:absolute;overflow:visible;pointer-events:none'
    const look = {
      fill: 'none',
      stroke: strokeColor,
      'stroke-width': strokeWeight,
      'stroke-opacity': strokeOpacity,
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
