import type { LatLng } from './LatLng'
import { toDegrees, toRadians } from './sphere'
import { wrapLongitude } from './wrapLongitude'

export interface Point {
  x: number
  y: number
}

/** The width and height of the whole world in pixels at zoom 0. They double with each step. */
const WORLD_SIZE = 256

/** Where a place is on the map of the whole world at this zoom, in pixels from the west and from the north. */
export function toWorldPixel({ lat, lng }: LatLng, zoom: number): Point {
  const size = WORLD_SIZE * 2 ** zoom
  const sine = Math.sin(toRadians(lat))
  return {
    x: size * (0.5 + lng / 360),
    y: size * (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)),
  }
}

export function fromWorldPixel({ x, y }: Point, zoom: number): LatLng {
  const size = WORLD_SIZE * 2 ** zoom
  return {
    lat: toDegrees(Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / size)))),
    lng: wrapLongitude((x / size - 0.5) * 360),
  }
}

/** The place that lies `xPx` pixels to the left of another one and `yPx` pixels below it, on a map at this zoom. */
export function getLatLngWithPixelOffset(place: LatLng, xPx: number, yPx: number, zoom: number): LatLng {
  const { x, y } = toWorldPixel(place, zoom)
  return fromWorldPixel({ x: x - xPx, y: y + yPx }, zoom)
}
