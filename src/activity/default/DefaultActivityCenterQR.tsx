import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { fetchQuery, graphql, useRelayEnvironment } from 'react-relay'
import type { DefaultActivityCenterQR_page_Query } from '@/__generated__/DefaultActivityCenterQR_page_Query.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { getBoundsAroundPoint } from '@/core/geo/bounds'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_ZOOM } from '@/core/geo/mapDefaults'
import { QueryView } from '@/core/graphql/QueryView'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import type { ActivityCenterContentProps } from '../center/ACTIVITY_CENTER_CONTENTS'
import { filterActivityCenterSources } from '../frame/filterActivityCenterSources'
import { useRefreshOnPull } from '../frame/RefreshContext'
import { ActivityCenterErrorState } from '../frame/states/ActivityCenterErrorState'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'
import { ActivityCenterLocationGate } from '../frame/states/ActivityCenterLocationGate'
import { DefaultActivityCenterMainContent } from './DefaultActivityCenterMainContent'

/** As far as a walk goes, where the backend does not say. */
const USUAL_RADIUS_METERS = 1500

const QUERY = graphql`
  query DefaultActivityCenterQR_page_Query(
    $realityChannelId: ID!
    $realityChannelMapObjectsInLatLngBoundsInput: RealityChannelMapObjectsInLatLngBoundsInput!
    $hasCommunityMeetups: Boolean!
    $activeQuillmarLiveEventsInput: ActiveQuillmarLiveEventInput!
    $upcomingCommunityEventsInput: UpcomingCommunityEventsInput!
  ) {
    ...DefaultActivityCenterMainContent_query
      @arguments(
        realityChannelMapObjectsInLatLngBoundsInput: $realityChannelMapObjectsInLatLngBoundsInput
        hasCommunityMeetups: $hasCommunityMeetups
        activeQuillmarLiveEventsInput: $activeQuillmarLiveEventsInput
        upcomingCommunityEventsInput: $upcomingCommunityEventsInput
      )
    me {
      ...DefaultActivityCenterMainContent_me
    }
    realityChannelById(id: $realityChannelId) {
      ...DefaultActivityCenterMainContent_realityChannel
    }
  }
`

interface Props extends ActivityCenterContentProps {
  /** The game's community meets, and what the game holds is told. */
  hasCommunityMeetups?: boolean
}

/** Asks what goes on around the person. */
export default function DefaultActivityCenterQR(props: Props) {
  return (
    <ActivityCenterLocationGate>
      {(position) => <ActivitiesAround {...props} start={position} />}
    </ActivityCenterLocationGate>
  )
}

function ActivitiesAround({
  realityChannelId,
  game,
  sources,
  hasCommunityMeetups = false,
  start,
}: Props & { start: LatLng }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { getMapPageSetting } = useClientSettings()
  const { getCurrentPosition } = useCurrentLocation()
  const [position, setPosition] = useState(start)
  const [lastLoadedAt, setLastLoadedAt] = useState(Date.now)

  const getVariables = (place: LatLng) => ({
    realityChannelId,
    realityChannelMapObjectsInLatLngBoundsInput: {
      bounds: getBoundsAroundPoint(
        getMapPageSetting('activityCenterBoundingBoxRadiusMeters') ?? USUAL_RADIUS_METERS,
        place,
      ),
      zoomLevel: getMapPageSetting('mapDefaultZoomLvl') ?? MAP_DEFAULT_ZOOM,
      realityChannelId,
      sources: filterActivityCenterSources(sources),
    },
    hasCommunityMeetups,
    activeQuillmarLiveEventsInput: { game },
    upcomingCommunityEventsInput: { location: place },
  })

  const refresh = async () => {
    const found = await getCurrentPosition()
    if (!found) return
    const place = { lat: found.coords.latitude, lng: found.coords.longitude }
    try {
      await fetchQuery<DefaultActivityCenterQR_page_Query>(
        environment,
        QUERY,
        getVariables(place),
      ).toPromise()
      // What has come is in the store, and shows at once.
      setPosition(place)
    } catch {
      // What is on screen stays.
    }
    setLastLoadedAt(Date.now())
  }
  useRefreshOnPull(refresh)

  return (
    <QueryView<DefaultActivityCenterQR_page_Query>
      query={QUERY}
      variables={getVariables(position)}
      fetchPolicy="store-or-network"
      keepsData
      loading={<ActivityCenterLoadingSkeleton />}
      failure={(retry) => (
        <ActivityCenterErrorState
          errorMessage={t('ACTIVITY_CENTER_PAGE_LOAD_ERROR')}
          buttonText={t('RELOAD')}
          onButtonClick={retry}
        />
      )}
    >
      {(query) =>
        query.me &&
        query.realityChannelById && (
          <DefaultActivityCenterMainContent
            query={query}
            me={query.me}
            realityChannel={query.realityChannelById}
            lastLoadedAt={lastLoadedAt}
          />
        )
      }
    </QueryView>
  )
}
