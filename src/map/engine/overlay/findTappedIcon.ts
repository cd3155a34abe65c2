import type { LatLng } from '@/core/geo/LatLng'
import { toWorldPixel } from '@/core/geo/mercator'
import type { MapIcon } from './MapIcon'

/** How far from an icon's middle a finger may come down, in pixels. */
const TAP_RADIUS = 20

/** Icons that are closer together than this mostly cover each other, in pixels. */
const STACKED_PX = 6

/** The nearest icon within a finger's width or, if others cover it, the one on top. The topmost has to come first. */
export function findTappedIcon(place: LatLng, zoom: number, icons: readonly MapIcon[]): MapIcon | undefined {
  const finger = toWorldPixel(place, zoom)
  const getDistance = ({ position, rise = 0 }: MapIcon) => {
    const { x, y } = toWorldPixel(position, zoom)
    return Math.hypot(x - finger.x, y - rise - finger.y)
  }
  const within = icons.filter((icon) => getDistance(icon) <= TAP_RADIUS)
  const nearest = Math.min(...within.map(getDistance))
  return within.find((icon) => getDistance(icon) < nearest + STACKED_PX)
}
