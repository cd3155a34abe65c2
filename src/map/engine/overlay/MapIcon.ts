import type { LatLng } from '@/core/geo/LatLng'

/** What the overlay draws at a place, and fingers can meet. */
export interface MapIcon {
  mapObjectId: string
  position: LatLng
  /** How far its middle lies above the place, in pixels. */
  rise?: number
  /** All for which it stands, when they are several. */
  groupedIds?: string[]
}

/** An icon among others. */
export interface StackedIcon extends MapIcon {
  /** Those with a higher one cover the others. */
  depth: number
}

/** Above all others. */
export const SELECTED_DEPTH = 0.5

/** Later icons cover earlier ones. However many there are, all have their own step below the selected one. */
export const getDepth = (index: number, count: number): number =>
  index * Math.min(0.01, SELECTED_DEPTH / (count + 1))
