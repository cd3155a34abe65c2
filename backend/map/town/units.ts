import { clamp } from 'es-toolkit'
import { wrapLongitude } from '../../../src/core/geo/wrapLongitude'

/**
 * The made-up land covers the whole web-mercator world, and meets itself at the 180th meridian. Its unit is the width
 * of a tile at zoom 14: 1.5 km in London, 2.4 km at the equator.
 */
export const UNITS_ZOOM = 14

export const WORLD_SIZE = 2 ** UNITS_ZOOM

/** To the right and down, in units. */
export type Point = [x: number, y: number]

export type Box = readonly [left: number, top: number, right: number, bottom: number]

/** The last latitude of a web-mercator map, on which the poles are infinitely far away. */
const LAST_LATITUDE = 85.0511

export const toUnits = ({ lat, lng }: { lat: number; lng: number }): Point => {
  const sine = Math.sin((clamp(lat, -LAST_LATITUDE, LAST_LATITUDE) * Math.PI) / 180)
  return [
    (lng / 360 + 0.5) * WORLD_SIZE,
    (0.5 - Math.log((1 + sine) / (1 - sine)) / (4 * Math.PI)) * WORLD_SIZE,
  ]
}

export const toPlace = ([x, y]: Point) => ({
  lat: (Math.atan(Math.sinh(Math.PI * (1 - (2 * y) / WORLD_SIZE))) * 180) / Math.PI,
  lng: wrapLongitude((x / WORLD_SIZE - 0.5) * 360),
})

export const widen = ([left, top, right, bottom]: Box, by: number): Box => [
  left - by,
  top - by,
  right + by,
  bottom + by,
]

export const scale = ([left, top, right, bottom]: Box, by: number): Box => [
  left * by,
  top * by,
  right * by,
  bottom * by,
]

export const centreOfBox = ([left, top, right, bottom]: Box): Point => [
  (left + right) / 2,
  (top + bottom) / 2,
]

export const isWithin = ([x, y]: Point, [left, top, right, bottom]: Box): boolean =>
  x >= left && x <= right && y >= top && y <= bottom

/** Whether the rectangle around the points reaches into a box. */
export const mayTouch = (points: Point[], [left, top, right, bottom]: Box): boolean =>
  points.some(([x]) => x >= left) &&
  points.some(([x]) => x <= right) &&
  points.some(([, y]) => y >= top) &&
  points.some(([, y]) => y <= bottom)
