import { isEqual } from 'es-toolkit'
import type { LatLng } from '@/core/geo/LatLng'

/** How far an outline grows, in degrees. */
const GROWTH = 0.001

/** Which part of each edge a corner's curve takes. */
const CURVE = 0.1

const CURVE_STEPS = 6

/** A point on the way from one to another. */
const between = (from: LatLng, to: LatLng, share: number): LatLng => ({
  lat: from.lat + share * (to.lat - from.lat),
  lng: from.lng + share * (to.lng - from.lng),
})

/** To the right of the way from one point to another, and 1 degree long. */
function getNormal(from: LatLng, to: LatLng): LatLng {
  const [lat, lng] = [to.lat - from.lat, to.lng - from.lng]
  const length = Math.hypot(lat, lng)
  return { lat: -lng / length, lng: lat / length }
}

/** What a function makes of each corner and the ones before and after it. */
const mapCorners = <Result>(
  corners: readonly LatLng[],
  change: (corner: LatLng, before: LatLng, after: LatLng) => Result,
): Result[] =>
  corners.map((corner, index) =>
    change(corner, corners.at(index - 1)!, corners[(index + 1) % corners.length]!),
  )

/** The outline of an area, a little outside its corners and rounded there. It goes counter-clockwise. */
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
