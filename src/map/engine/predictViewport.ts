import { clamp } from 'es-toolkit'
import { getLatLngWithPixelOffset } from '@/core/geo/mercator'
import type { MapViewport } from './MapContainer'
import type { MapOptions } from './providers/MapAdapter'

/** What a map of this size, in pixels, is going to show once it has opened. */
export function predictViewport(
  { center, zoom, minZoom = 0, maxZoom = Number.POSITIVE_INFINITY }: MapOptions,
  width: number,
  height: number,
): MapViewport {
  const zoomLevel = clamp(zoom, minZoom, maxZoom)
  const getCorner = (x: number, y: number) => getLatLngWithPixelOffset(center, x, y, zoomLevel)
  const bounds = { sw: getCorner(width / 2, height / 2), ne: getCorner(-width / 2, -height / 2) }
  return { bounds, center, zoomLevel }
}
