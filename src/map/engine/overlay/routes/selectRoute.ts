import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import type { OverlayMapObject } from '../getMapObjectPosition'
import { SELECTED_DEPTH } from '../MapIcon'
import { createBadge, type RouteBadge } from './createRouteBadges'

export interface RouteFlag {
  position: LatLng
  icon: 'routeFlagBlue' | 'routeFlagRed'
  /** From the stop, in pixels: to the right and down. */
  offset: [x: number, y: number]
}

interface Routes {
  routes: RouteBadge[]
  flags: RouteFlag[]
}

/** Adds a badge at the last stop of the selected route, and flags at its start and its end. */
export function selectRoute(
  routes: RouteBadge[],
  mapObjects: readonly OverlayMapObject[],
  selectedMapObjectId = '',
): Routes {
  const route = routes.length ? mapObjects.find(({ id }) => id === selectedMapObjectId)?.mrlRoute : null
  if (!route) return { routes, flags: [] }
  const { startPoi, endPoi } = route
  const isLoop = startPoi.fortId === endPoi.fortId
  const [start, end] = [startPoi, endPoi].map(({ location }) => toLatLng(location))
  const flags: RouteFlag[] = []
  if (start) flags.push({ position: start, icon: 'routeFlagBlue', offset: [isLoop ? -10 : 10, 8] })
  if (end) flags.push({ position: end, icon: 'routeFlagRed', offset: [10, 8] })
  const endBadge = isLoop ? [] : createBadge(selectedMapObjectId, endPoi, SELECTED_DEPTH)
  return { routes: [...routes, ...endBadge], flags }
}
