import { clamp, sortBy } from 'es-toolkit'
import type { LatLng } from '@/core/geo/LatLng'
import { fromWorldPixel, type Point, toWorldPixel } from '@/core/geo/mercator'
import { EARTH_RADIUS_METERS, toRadians } from '@/core/geo/sphere'
import { wrapLongitude } from '@/core/geo/wrapLongitude'

/**
 * The part of the land that a scene shows: its middle is the scene's origin, and its radius has a length of 1 there.
 */
export interface View extends LatLng {
  /** In metres. */
  radius: number
}

/** How far the ground extends to each side of a view's middle, in radii of the view. */
export interface ViewReach {
  west: number
  east: number
  north: number
  south: number
}

export interface TileCoord {
  /** Column, row and zoom, with "-" between them. */
  id: string
  /** When zoomed out, the world is in view more than once. 0 is the copy in the middle, 1 the next one to the east. */
  copy: number
  zoom: number
  /** Goes on counting beyond the 180th meridian, where the columns of the other side repeat. */
  column: number
  row: number
}

const EARTH_METERS = 2 * Math.PI * EARTH_RADIUS_METERS
const LAST_ZOOM = 17
/** The largest radius at the equator, in metres, that is shown in tiles of the last zoom. */
const NEAREST_RADIUS = 1650

/** Web Mercator maps show the world as a square, which ends at this latitude. */
export const LAST_LATITUDE = 85.05112877

export const isOnMap = ({ lat, lng }: LatLng): boolean =>
  Math.abs(lat) <= LAST_LATITUDE && Math.abs(lng) <= 180

const LARGEST_RADIUS = 2_000_000

/** Whether a view can have this radius, in metres. */
export const isRadius = (meters: number): boolean => meters > 0 && meters <= LARGEST_RADIUS

/** At zoom 8, the world is as many tiles wide as the flat maps are pixels wide at zoom 0. */
const PICTURE_ZOOMS = 8

/** Where a place lies at a zoom, in tiles from the upper left corner of the world. */
export const latLngToTileXY = (place: LatLng, zoom: number): Point =>
  toWorldPixel(place, zoom - PICTURE_ZOOMS)

export const tileXYToLatLng = (point: Point, zoom: number): LatLng =>
  fromWorldPixel(point, zoom - PICTURE_ZOOMS)

export const metersPerTile = (zoom: number, lat: number): number =>
  (EARTH_METERS * Math.cos(toRadians(lat))) / 2 ** zoom

/**
 * Tiles are narrower towards the poles, so the zoom is lower there: a view would need more and more tiles otherwise.
 */
export function zoomForRadius({ lat, radius }: View): number {
  const radiusAtEquator = radius / Math.cos(toRadians(lat))
  return clamp(Math.floor(LAST_ZOOM + Math.log2(NEAREST_RADIUS / radiusAtEquator)), 0, LAST_ZOOM)
}

/** The tiles of a view, those in the middle first. */
export function tileCover(view: View, reach: ViewReach): TileCoord[] {
  const zoom = zoomForRadius(view)
  const worldSize = 2 ** zoom
  const { x, y } = latLngToTileXY(view, zoom)
  const radius = view.radius / metersPerTile(zoom, view.lat)
  const lastRow = Math.min(Math.floor(y + reach.south * radius), worldSize - 1)
  const tiles: (TileCoord & { distance: number })[] = []
  for (let row = Math.max(Math.floor(y - reach.north * radius), 0); row <= lastRow; row++) {
    for (let column = Math.floor(x - reach.west * radius); column <= x + reach.east * radius; column++) {
      const known = ((column % worldSize) + worldSize) % worldSize
      const distance = Math.hypot(column + 0.5 - x, row + 0.5 - y)
      const copy = Math.round((column + 0.5 - x) / worldSize)
      tiles.push({ id: `${known}-${row}-${zoom}`, copy, zoom, column, row, distance })
    }
  }
  return sortBy(tiles, ['distance'])
}

/** Where a place lies in the scene: `x` radii east of the middle and `y` south of it. */
export function toScene(place: LatLng, view: View): Point {
  const radiusInWorld = view.radius / metersPerTile(0, view.lat)
  const middle = latLngToTileXY(view, 0)
  const { x, y } = latLngToTileXY({ lat: place.lat, lng: view.lng + wrapLongitude(place.lng - view.lng) }, 0)
  return { x: (x - middle.x) / radiusInWorld, y: (y - middle.y) / radiusInWorld }
}

export function fromScene({ x, y }: Point, view: View): LatLng {
  const radiusInWorld = view.radius / metersPerTile(0, view.lat)
  const middle = latLngToTileXY(view, 0)
  return tileXYToLatLng({ x: middle.x + x * radiusInWorld, y: middle.y + y * radiusInWorld }, 0)
}
