import type { LatLng } from '@/core/geo/LatLng'

/** An icon that the overlay draws at a place, and that can be tapped. */
export interface MapIcon {
  mapObjectId: string
  position: LatLng
  /** How far its middle lies above the place, in pixels. */
  rise?: number
  /** The ids of all its objects, if the icon stands for several. */
  groupedIds?: string[]
}

/** An icon that can cover others. */
export interface StackedIcon extends MapIcon {
  /** Icons with a higher depth cover those with a lower one. */
  depth: number
}

/** The depth of the selected icon, which covers all others. */
export const SELECTED_DEPTH = 0.5

/**
 * Later icons cover earlier ones. The more icons there are, the smaller the steps, so that all stay below the selected
 * one.
 */
export const getDepth = (index: number, count: number): number =>
  index * Math.min(0.01, SELECTED_DEPTH / (count + 1))
