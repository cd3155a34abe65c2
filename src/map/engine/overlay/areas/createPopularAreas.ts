import type { LatLng } from '@/core/geo/LatLng'
import type { OverlayMapObject } from '../getMapObjectPosition'
import { growOutline } from './growOutline'

export interface PopularArea {
  kind: 'play' | 'raid'
  outline: LatLng[]
}

/** Where many people play, or raid. */
export const createPopularAreas = (mapObjects: readonly OverlayMapObject[]): PopularArea[] =>
  mapObjects.flatMap(({ popularPlayArea, popularRaidArea }) => {
    const polygon = (popularPlayArea ?? popularRaidArea)?.polygon ?? []
    const places = polygon.flatMap(({ latitude, longitude }) =>
      latitude == null || longitude == null ? [] : { lat: latitude, lng: longitude },
    )
    const outline = growOutline(places)
    return outline.length ? { kind: popularPlayArea ? 'play' : 'raid', outline } : []
  })
