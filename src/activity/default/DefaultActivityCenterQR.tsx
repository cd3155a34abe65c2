import {
  type ComponentType,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useRef,
  useState,
} from 'react'
import { graphql, useRelayEnvironment, useSubscribeToInvalidationState } from 'react-relay'
import type { DefaultActivityCenterQR_page_Query } from '@/__generated__/DefaultActivityCenterQR_page_Query.graphql'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { getDistanceKm } from '@/core/geo/distance'
import type { LatLng } from '@/core/geo/LatLng'
import { clearResponseCache } from '@/core/graphql/createGraphQLEnvironment'
import { fetchData } from '@/core/graphql/fetchData'
import { LastLoadedContext } from '@/core/graphql/LastLoadedContext'
import { QueryView } from '@/core/graphql/QueryView'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useRefreshAfterAbsence } from '@/core/graphql/useRefreshAfterAbsence'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { useToast } from '@/ui/toasts/ToastContext'
import type { ActivityCenterContentProps } from '../frame/ActivityCenterContentProps'
import { useRefreshOnPull } from '../frame/RefreshContext'
import { ActivityCenterErrorState } from '../frame/states/ActivityCenterErrorState'
import { ActivityCenterLoadingSkeleton } from '../frame/states/ActivityCenterLoadingSkeleton'
import { ActivityCenterLocationGate } from '../frame/states/ActivityCenterLocationGate'
import { LatestPositionContext } from '../frame/states/LatestPositionContext'
import { getListVariables } from './getListVariables'
import { DefaultActivityCenterMainContent } from './lazyMainContent'
import type { SectionsProps } from './SectionsProps'

const QUERY = graphql`
  query DefaultActivityCenterQR_page_Query(
    $realityChannelId: ID!
    $realityChannelMapObjectsInLatLngBoundsInput: RealityChannelMapObjectsInLatLngBoundsInput!
    $isMorletta: Boolean!
    $activeQuillmarLiveEventsInput: ActiveQuillmarLiveEventInput!
    $upcomingCommunityEventsInput: UpcomingCommunityEventsInput!
  ) {
    ...DefaultActivityCenterMainContent_query
      @arguments(
        realityChannelMapObjectsInLatLngBoundsInput: $realityChannelMapObjectsInLatLngBoundsInput
        isMorletta: $isMorletta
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
  /** Also loads what only Morletta has. */
  isMorletta?: boolean
  /** Sections that only this game has. They go below the meetups, and get the rest of the list as their children. */
  Sections?: ComponentType<SectionsProps>
  /**
   * The list is part of the game: it leaves out the download, the posts and groups nearby, and the number of
   * activities.
   */
  isInGame?: boolean
}

/** Loads the list for the person's position. */
export default function DefaultActivityCenterQR(props: Props) {
  return (
    <ActivityCenterLocationGate>
      {(position) => <ActivitiesAround {...props} start={position} />}
    </ActivityCenterLocationGate>
  )
}

/** Keeps the list up to date: when people pull it, when they come back, and once an hour while it stays open. */
function ListRefresher({
  refresh,
  position,
  hasLoaded,
}: {
  refresh: (known?: LatLng) => Promise<TextKey | undefined>
  position: LatLng
  hasLoaded: boolean
}) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  useRefreshOnPull(async () => {
    const failure = await refresh()
    // If they are offline, the pull itself has told them.
    if (failure && navigator.onLine) showErrorToast(t(failure))
  })
  const refreshQuery = useRefresh()
  // If `refresh` fails, the query's own refresh will, too, but that is tried again once the network is back.
  const update = async () => (await refresh(position)) && refreshQuery()
  // While they were away, a meetup may have been moved or called off, or they may have gone elsewhere.
  useRefreshAfterAbsence({ updatesUnderSlides: true, refresh: update })
  const { isActivePage } = useQuillmarPage()
  const { getCurrentPosition } = useCurrentLocation()
  const followDevice = useEffectEvent(async () => {
    const found = await getCurrentPosition(undefined, { maxAgeMs: 5 * TimeMs.SECOND })
    const place = { latitude: position.lat, longitude: position.lng }
    if (found && getDistanceKm(found.coords, place) > 1) void refresh(position)
  })
  // What has loaded may be for a place that people have left: where they opened the last channel, or lost the network.
  useEffect(() => {
    if (hasLoaded) void followDevice()
  }, [hasLoaded])
  // It may be in view all day, on a desk or in a game, and would still show this morning's meetups.
  return isActivePage && <Poller pollingFn={() => document.hidden || update()} intervalTimeMs={TimeMs.HOUR} />
}

function LoadError() {
  const { t } = useTranslation()
  const refresh = useRefresh()
  return (
    <ActivityCenterErrorState
      errorMessage={t(navigator.onLine ? 'ACTIVITY_CENTER_PAGE_LOAD_ERROR' : 'OFFLINE')}
      buttonText={t('RELOAD')}
      onButtonClick={() => refresh()}
    />
  )
}

/** If rendering has failed, the Relay store still holds the same data, so the retry has to load new data first. */
function Retryable({ children }: { children: ReactNode }) {
  const { t } = useTranslation()
  const refresh = useRefresh()
  const [isRetrying, setIsRetrying] = useState(false)
  const retry = async () => {
    setIsRetrying(true)
    await refresh()
    setIsRetrying(false)
  }
  if (isRetrying) return <ActivityCenterLoadingSkeleton />
  return (
    <UIErrorBoundary
      renderError={() => (
        <ActivityCenterErrorState
          errorMessage={t('SORRY_SOMETHING_WENT_WRONG')}
          buttonText={t('RETRY')}
          onButtonClick={retry}
        />
      )}
    >
      {children}
    </UIErrorBoundary>
  )
}

function ActivitiesAround({
  realityChannelId,
  game,
  sources,
  isMorletta = false,
  Sections,
  isInGame = false,
  start,
}: Props & { start: LatLng }) {
  const environment = useRelayEnvironment()
  const { getMapPageSetting } = useClientSettings()
  const { getCurrentPosition } = useCurrentLocation()
  const latestPosition = useContext(LatestPositionContext)
  const [position, setPosition] = useState(start)
  const [lastLoadedAt, setLastLoadedAt] = useState(Date.now)
  // An effect, so that the query is sent first and the code loads while its response is on the way.
  useEffect(() => void DefaultActivityCenterMainContent.preload().catch(() => {}), [])

  const getVariables = (place: LatLng) =>
    getListVariables({ realityChannelId, game, sources, isMorletta }, getMapPageSetting, place)

  const latestRefresh = useRef(0)
  /** `known` is the place to use if the device can't tell where it is. */
  const refresh = async (known?: LatLng): Promise<TextKey | undefined> => {
    latestRefresh.current += 1
    const run = latestRefresh.current
    const found = await getCurrentPosition()
    const place = found ? { lat: found.coords.latitude, lng: found.coords.longitude } : known
    if (!place) return 'SORRY_WE_CANT_FIND_YOUR_LOCATION'
    const former = latestPosition?.current
    // Until the answer comes, the person may switch to another channel.
    if (latestPosition) latestPosition.current = place
    // Otherwise the cards would get their old data from the response cache.
    clearResponseCache(environment)
    const hasLoaded = await fetchData<DefaultActivityCenterQR_page_Query>(
      environment,
      QUERY,
      getVariables(place),
    ).then(
      () => true,
      () => false,
    )
    if (run !== latestRefresh.current) return
    // The new data is in the Relay store and shows at once. After a failure, the old data stays on screen.
    if (hasLoaded) setPosition(place)
    else if (latestPosition) latestPosition.current = former
    setLastLoadedAt(Date.now())
    return hasLoaded ? undefined : 'ACTIVITY_CENTER_PAGE_LOAD_ERROR'
  }
  // Creating a meetup invalidates the Relay store. The new one may belong in this list.
  useSubscribeToInvalidationState([], refresh)

  return (
    <QueryView<DefaultActivityCenterQR_page_Query>
      query={QUERY}
      variables={getVariables(position)}
      fetchPolicy="store-or-network"
      keepsData
      loading={<ActivityCenterLoadingSkeleton />}
      failure={() => <LoadError />}
    >
      {(query, isLoading, failure) =>
        query.me && query.realityChannelById ? (
          <LastLoadedContext value={lastLoadedAt}>
            <Retryable>
              <ListRefresher refresh={refresh} position={position} hasLoaded={!isLoading && !failure} />
              <DefaultActivityCenterMainContent
                query={query}
                me={query.me}
                realityChannel={query.realityChannelById}
                lastLoadedAt={lastLoadedAt}
                Sections={Sections}
                isInGame={isInGame}
              />
            </Retryable>
          </LastLoadedContext>
        ) : (
          <LoadError />
        )
      }
    </QueryView>
  )
}
