import { getBoundsAroundPoint, type MapBounds } from '../../../src/core/geo/bounds'
import { canHostRaid } from '../../../src/raids/rules/canHostRaid'
import { toUnits } from '../town/units'
import { minutesFromNow } from './cycles'
import { findObjectsWithin, type MapObjects } from './findObjects'
import { createGym } from './kinds/createGym'
import { creature } from './kinds/values'
import { readRaid } from './readRaid'

/** Whoever is not farther away needs no remote pass. */
const BESIDE_METERS = 60

const createRaid = () => ({
  startTime: minutesFromNow(-30),
  hatchTime: minutesFromNow(-15),
  endTime: minutesFromNow(45),
  rating: 5,
  bossName: 'Fennoc',
  bossImageUrl: creature('Fennoc'),
  eggImageUrl: null,
})

/** People look for raids around them: in the middle of the box there is always one that they can host. */
export function placeRaidWithin(objects: MapObjects, { sw, ne }: MapBounds): void {
  const middle = { lat: (sw.lat + ne.lat) / 2, lng: (sw.lng + ne.lng) / 2 }
  const here = { latitude: middle.lat, longitude: middle.lng }
  const gyms = findObjectsWithin(objects, getBoundsAroundPoint(BESIDE_METERS, middle), ['MRL_GYM'], false)
  const hasRaid = gyms.some((gym) => canHostRaid({ ...Object(gym.mrlGym), raid: readRaid(gym) }, here))
  if (hasRaid) return
  // One that was placed here for an earlier raid.
  const placed = gyms.find(({ id }) => objects.placed.has(id))
  if (placed) {
    Object.assign(placed.mrlGym as object, { raid: createRaid() })
    return
  }
  const id = `placed-gym-${objects.placed.size}-${Date.now()}`
  const place = { lat: middle.lat + 0.0003, lng: middle.lng }
  const gym = createGym({
    id,
    name: 'The Meeting Stone',
    at: toUnits(place),
    column: 0,
    row: 0,
    index: 0,
    next: () => 0.5,
  })
  objects.placed.set(id, {
    id,
    mapObjectType: 'MRL_GYM',
    isHidden: false,
    place,
    mrlGym: { ...gym, raid: createRaid() },
  })
}
