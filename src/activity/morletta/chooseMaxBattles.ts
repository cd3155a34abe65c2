import { orderBy } from 'es-toolkit'
import type { Location } from '@/core/geo/LatLng'
import { isThvBattle } from '@/raids/rules/maxBattles'
import { getKilometersAway } from './getKilometersAway'

const CARDS = 8

interface MapObject {
  readonly mrlPowerspot?: {
    readonly upcomingEventCount?: number | null
    readonly maxBattle?: { readonly rating?: string | null } | null
    readonly location?: Location | null
  } | null
}

/**
 * The power spots with a battle, as many as the list has room for. Those whose boss has its gigantic form come first,
 * since nobody can beat it alone, and among them those with the most planned meetups. The rest are sorted by distance.
 */
export const chooseMaxBattles = <Spot extends MapObject>(
  mapObjects: readonly Spot[],
  here: Location | undefined,
): Spot[] =>
  orderBy(
    mapObjects.filter(({ mrlPowerspot }) => mrlPowerspot?.maxBattle),
    [
      ({ mrlPowerspot }) =>
        isThvBattle(mrlPowerspot?.maxBattle?.rating) ? (mrlPowerspot?.upcomingEventCount ?? 0) : -1,
      ({ mrlPowerspot }) => getKilometersAway(mrlPowerspot?.location, here),
    ],
    ['desc', 'asc'],
  ).slice(0, CARDS)
