import { minBy } from 'es-toolkit'
import { regionsWithin, type Town, toUnits, townsWithin } from './land'

const nearest = (towns: Town[], [x, y]: readonly [number, number]) =>
  minBy(towns, ({ at }) => Math.hypot(at[0] - x, at[1] - y))?.name ?? ''

/** The town, the region and the country of a place, as geocoders tell them. */
export function nameOfPlace({ lat, lng }: { lat: number; lng: number }) {
  const place = toUnits(lat, lng)
  const around = (reach: number) =>
    [place[0] - reach, place[1] - reach, place[0] + reach, place[1] + reach] as const
  const city = nearest(townsWithin(around(13)), place)
  const admin = nearest(regionsWithin(around(240)), place)
  return {
    cityShort: city,
    cityLong: city,
    adminShort: admin,
    adminLong: admin,
    countryShort: 'QL',
    countryLong: 'Quilland',
    label: `${city}, ${admin}`,
  }
}
