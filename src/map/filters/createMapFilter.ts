import type { MapObjectType } from '../record/MapObjectType'
import type { MapFilterChoices } from './MapFilterChoices'
import type { MapFilter } from './MapFilterContext'
import type { MapFilterType } from './MapFilterType'
import { getRaidFilterRules } from './rules/getRaidFilterRules'
import { getRouteFilterRules } from './rules/getRouteFilterRules'
import type { MapFilterRules } from './rules/MapFilterRules'
import { getMaxFilterRules, getOrmFilterRules, getThvFilterRules } from './rules/maxBattleFilterRules'

const allOf =
  (...mapObjectTypes: MapObjectType[]) =>
  (): MapFilterRules => ({ mapObjectTypes })

export type RulesByType = Partial<Record<MapFilterType, (choices: MapFilterChoices) => MapFilterRules>>

const RULES: RulesByType = {
  EVENTS: allOf('EVENT', 'CA_EVENT'),
  GROUPS: allOf('CLUB'),
  GYMS: allOf('MRL_GYM'),
  LIVE_EVENTS: allOf('GENERIC'),
  PARKS: allOf('PARK'),
  POSTS: allOf('POST'),
  POPULAR_PLAY_AREA: allOf('POPULAR_PLAY_AREA'),
  POPULAR_RAID_AREA: allOf('POPULAR_RAID_AREA'),
  PLAYGROUNDS: allOf('MRL_NIMBRA_SOCIAL'),
  WAYSTONES: allOf('MRL_WAYSTONE'),
  FLARES: () => ({
    mapObjectTypes: ['MRL_GYM'],
    isShown: ({ mrlGym }) => Boolean(mrlGym?.beacons.length),
  }),
  RAIDS: (choices) => getRaidFilterRules(choices.RAIDS),
  MAX: (choices) => getMaxFilterRules(choices.MAX),
  THV: (choices) => getThvFilterRules(choices.THV),
  ORM: (choices) => getOrmFilterRules(choices.ORM),
  ROUTES: (choices) => getRouteFilterRules(choices.ROUTES),
}

/** Null for a type that there is no filter for. The discovery site has other rules than the app for some types. */
export function createMapFilter(
  type: string,
  choices: MapFilterChoices,
  webRules?: RulesByType,
): MapFilter | null {
  const rules = { ...RULES, ...webRules }[type as MapFilterType]?.(choices)
  if (!rules) return null
  const { mapObjectTypes, isShown = () => true, numActiveFilters = 0, analyticsPayload = {} } = rules
  const kinds: readonly string[] = mapObjectTypes
  return {
    mapFilterType: type as MapFilterType,
    choices: choices[type as keyof MapFilterChoices],
    getMapObjectTypes: () => mapObjectTypes,
    filterMapObjects: (mapObjects) =>
      mapObjects.filter((mapObject) => kinds.includes(mapObject.mapObjectType) && isShown(mapObject)),
    getNumActiveFilters: () => numActiveFilters,
    getAnalyticsPayload: () => analyticsPayload,
  }
}
