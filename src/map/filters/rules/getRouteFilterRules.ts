import { type MapFilterChoices, ROUTE_LENGTH_MAX_KM, ROUTE_LENGTH_MIN_KM } from '../MapFilterChoices'
import type { MapFilterRules } from './MapFilterRules'

export function getRouteFilterRules(choices: MapFilterChoices['ROUTES']): MapFilterRules {
  const { minRouteLengthKm, maxRouteLengthKm, reversible, showGyms, tags } = choices
  const isLengthChosen = minRouteLengthKm !== ROUTE_LENGTH_MIN_KM || maxRouteLengthKm !== ROUTE_LENGTH_MAX_KM
  return {
    mapObjectTypes: showGyms ? ['MRL_ROUTE', 'MRL_GYM'] : ['MRL_ROUTE'],
    isShown({ mapObjectType, mrlRoute }) {
      if (mapObjectType === 'MRL_GYM') return true
      if (!mrlRoute) return false
      const { distanceMeters, tagList } = mrlRoute
      return (
        minRouteLengthKm * 1000 <= distanceMeters &&
        distanceMeters <= maxRouteLengthKm * 1000 &&
        (mrlRoute.reversible || !reversible) &&
        tags.every(({ translation }) => tagList.includes(translation))
      )
    },
    numActiveFilters: Number(isLengthChosen) + Number(reversible) + Number(showGyms) + tags.length,
    analyticsPayload: {
      routesFilterSettings: {
        minLengthKm: minRouteLengthKm,
        maxLengthKm: maxRouteLengthKm,
        reversible,
        tags: tags.map(({ key }) => key),
        showGyms,
      },
    },
  }
}
