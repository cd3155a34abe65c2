import { randomUUID } from 'node:crypto'
import { getBoundsAroundPoint, isLocationInBounds, type MapBounds } from '../../../src/core/geo/bounds'
import { toUnits } from '../town/units'
import type { MapObjects } from './findObjects'
import { createGym } from './kinds/createGym'
import { creature } from './kinds/values'

/** Nobody who is as near as this needs a remote pass. */
const BESIDE_METERS = 75

const MINUTE_MS = 60_000
const HOUR_MS = 60 * MINUTE_MS

/** A new raid begins every hour, ten minutes before the last one would end, so there is always time to find others. */
function getRaid() {
  const end = Math.ceil((Date.now() + 10 * MINUTE_MS) / HOUR_MS) * HOUR_MS
  const [startTime, hatchTime, endTime] = [90, 70, 0].map((ago) =>
    new Date(end - ago * MINUTE_MS).toISOString(),
  )
  return {
    startTime,
    hatchTime,
    endTime,
    rating: 5,
    bossName: 'Fennoc',
    bossImageUrl: creature('Fennoc'),
    eggImageUrl: null,
  }
}

/**
 * People look for raids around them. This makes sure that there is one that they can host, beside the middle of the
 * box.
 */
export function placeRaidWithin({ placed }: MapObjects, { sw, ne }: MapBounds): void {
  const middle = { lat: (sw.lat + ne.lat) / 2, lng: (sw.lng + ne.lng) / 2 }
  const beside = getBoundsAroundPoint(BESIDE_METERS, middle)
  const hasRaid = [...placed.values()].some(
    ({ mapObjectType, place }) => mapObjectType === 'MRL_GYM' && isLocationInBounds(place, beside),
  )
  if (hasRaid) return
  const id = `raid-${randomUUID()}`
  const place = { lat: middle.lat + 0.0003, lng: middle.lng }
  const seed = { id, name: 'The Meeting Stone', at: toUnits(place), column: 0, row: 0, index: 0 }
  const mrlGym = { ...createGym({ ...seed, next: () => 0.5 }), raid: getRaid }
  placed.set(id, { id, mapObjectType: 'MRL_GYM', isHidden: false, place, mrlGym })
}
