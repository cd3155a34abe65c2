import { type GymRaidPhase, getGymRaidPhase, type RaidTimes } from './getGymRaidPhase'
import { isThvBattle } from './maxBattles'

export type MapObjectState =
  GymRaidPhase | 'mrl-route' | 'powerspot' | 'orm-battle' | 'thv-battle' | 'playground' | 'unknown'

interface MapObject {
  readonly mrlGym?: { readonly raid?: RaidTimes | null } | null
  readonly mrlPowerspot?: { readonly maxBattle?: { readonly rating: string } | null } | null
  readonly mrlRoute?: object | null
  readonly mrlNimbraSocial?: object | null
}

/** The state of a place of Morletta, for sharing it. A power spot's special battle does not count. */
export function getMapObjectState({
  mrlGym,
  mrlPowerspot,
  mrlRoute,
  mrlNimbraSocial,
}: MapObject): MapObjectState {
  if (mrlGym) return getGymRaidPhase(mrlGym.raid)
  if (mrlRoute) return 'mrl-route'
  if (mrlNimbraSocial) return 'playground'
  if (!mrlPowerspot) return 'unknown'
  const { maxBattle } = mrlPowerspot
  if (!maxBattle) return 'powerspot'
  return isThvBattle(maxBattle.rating) ? 'thv-battle' : 'orm-battle'
}
