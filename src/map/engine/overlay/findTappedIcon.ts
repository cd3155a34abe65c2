import { minBy } from 'es-toolkit'
import type { LatLng } from '@/core/geo/LatLng'
import { toWorldPixel } from '@/core/geo/mercator'
import type { MapIcon } from './MapIcon'

/** How far from an icon's middle a finger may come down, in pixels. */
const TAP_RADIUS = 20

/** The nearest icon within a finger's width. */
export function findTappedIcon(place: LatLng, zoom: number, icons: readonly MapIcon[]): MapIcon | undefined {
  const finger = toWorldPixel(place, zoom)
  const getDistance = ({ position, rise = 0 }: MapIcon) => {
    const { x, y } = toWorldPixel(position, zoom)
    return Math.hypot(x - finger.x, y - rise - finger.y)
  }
  const nearest = minBy(icons, getDistance)
  return nearest && getDistance(nearest) <= TAP_RADIUS ? nearest : undefined
}
