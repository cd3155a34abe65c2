import { isEqual } from 'es-toolkit'
import type { LatLng } from '@/core/geo/LatLng'

/** How far an outline grows, in degrees. */
const GROWTH = 0.001

/** The part of an edge that the rounding of a corner takes up, from 0 to 1. */
const CURVE = 0.1

const CURVE_STEPS = 6

/** The point between two others at `share`, from 0 to 1. */
const between = (from: LatLng, to: LatLng, share: number): LatLng => ({
  lat: from.lat + share * (to.lat - from.lat),
  lng: from.lng + share * (to.lng - from.lng),
})

/** A vector of 1 degree that points to the right of the line between two points. */
function getNormal(from: LatLng, to: LatLng): LatLng {
  const [lat, lng] = [to.lat - from.lat, to.lng - from.lng]
  const length = Math.hypot(lat, lng)
  return { lat: -lng / length, lng: lat / length }
}

/** Calls a function with each corner, the one before it and the one after it. */
const mapCorners = <Result>(
  corners: readonly LatLng[],
  change: (corner: LatLng, before: LatLng, after: LatLng) => Result,
): Result[] =>
  corners.map((corner, index) =>
    change(corner, corners.at(index - 1)!, corners[(index + 1) % corners.length]!),
  )

/**
 * Enlarges the outline of an area a little and rounds its corners. The corners must be in counter-clockwise order, or
 * the outline shrinks instead.
 */
export function growOutline(polygon: readonly LatLng[]): LatLng[] {
  const corners = polygon.filter((corner, index) => !isEqual(corner, polygon.at(index - 1)))
  if (corners.length < 3) return []
  const grown = mapCorners(corners, (corner, before, after) => {
    const [first, second] = [getNormal(before, corner), getNormal(corner, after)]
    return {
      lat: corner.lat + (GROWTH * (first.lat + second.lat)) / 2,
      lng: corner.lng + (GROWTH * (first.lng + second.lng)) / 2,
    }
  })
  return mapCorners(grown, (corner, before, after) => {
    const [start, end] = [between(corner, before, CURVE), between(corner, after, CURVE)]
    return Array.from({ length: CURVE_STEPS + 1 }, (_, step) => {
      const share = step / CURVE_STEPS
      return between(between(start, corner, share), between(corner, end, share), share)
    })
  }).flat()
}
