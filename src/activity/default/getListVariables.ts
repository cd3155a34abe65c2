import type { DefaultActivityCenterQR_page_Query$variables } from '@/__generated__/DefaultActivityCenterQR_page_Query.graphql'
import type { ClientSettings } from '@/core/flags/ClientSettingsContext'
import { getBoundsAroundPoint } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_ZOOM } from '@/core/geo/mapDefaults'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { filterActivityCenterSources } from '../frame/filterActivityCenterSources'

/** Walking distance, for when the backend's settings contain no radius. */
const USUAL_RADIUS_METERS = 1500

interface List extends ActivityCenterContentProps {
  /** Also loads the game's live events and the community's meetups for them. */
  isMorletta: boolean
}

/** The variables of the query for a channel's list around a place. */
export const getListVariables = (
  { realityChannelId, game, sources, isMorletta }: List,
  getSetting: ClientSettings['getMapPageSetting'],
  place: LatLng,
): DefaultActivityCenterQR_page_Query$variables => ({
  realityChannelId,
  realityChannelMapObjectsInLatLngBoundsInput: {
    bounds: getBoundsAroundPoint(
      getSetting('activityCenterBoundingBoxRadiusMeters') ?? USUAL_RADIUS_METERS,
      place,
    ),
    zoomLevel: getSetting('mapDefaultZoomLvl') ?? MAP_DEFAULT_ZOOM,
    realityChannelId,
    sources: filterActivityCenterSources(sources),
  },
  isMorletta,
  activeQuillmarLiveEventsInput: { game },
  upcomingCommunityEventsInput: { location: place },
})
