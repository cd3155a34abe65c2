import cross from 'ionicons/svg/close.svg?raw'
import { memo, type ReactNode } from 'react'
import { graphql } from 'react-relay'
import type {
  ActivityFeed_mapObjects$data,
  ActivityFeed_mapObjects$key,
} from '@/__generated__/ActivityFeed_mapObjects.graphql'
import type { ActivityFeed_me$key } from '@/__generated__/ActivityFeed_me.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useDelayedOff } from '@/core/time/useDelayedOff'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UITab } from '@/ui/steps/UITab'
import { UITabs } from '@/ui/steps/UITabs'
import { UISpinner } from '@/ui/text/UISpinner'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { getMapObjectPosition } from '../../engine/overlay/getMapObjectPosition'
import { MrlGymInfoCard } from '../../objects/cards/gyms/MrlGymInfoCard'
import styles from './ActivityFeed.module.css'
import { ActivityFeedClubHeaderQR } from './ActivityFeedClubHeaderQR'
import { EmptyNearbyList } from './EmptyNearbyList'
import { useMapObjectFiltering } from './MapObjectFilteringContext'
import { matchesRaidFilters } from './matchesRaidFilters'
import { NearbyCards } from './NearbyCards'
import type { NearbyDrawerTab } from './NearbyDrawerTab'
import { NearbyPosts } from './NearbyPosts'
import { NearbyRoutes } from './NearbyRoutes'
import { RaidFilterBar } from './RaidFilterBar'

type MapObject = ActivityFeed_mapObjects$data[number]

/** If the response arrives within this time, the previous list stays and no spinner is shown. */
const SHORT_WAIT_MS = 1000

interface Props {
  isOpen: boolean
  onClose: () => void
  tab: NearbyDrawerTab
  onTabChange: (tab: NearbyDrawerTab) => void
  /** What the map shows. */
  mapObjects: ActivityFeed_mapObjects$key
  me: ActivityFeed_me$key
  isDataLoading: boolean
  hasFailed: boolean
  /** The channel has routes. */
  isRoutesEnabled: boolean
  selectMapObject: (id: string, mapObjectType: string) => void
  /** The group whose map this is. The list is named after it. None of the app's own maps belongs to a group. */
  clubId?: string
  /** Called with null to leave the group for the whole map. Has to call `onUpdated` afterwards. */
  updateSelectedClubId?: (clubId: string | null, onUpdated: () => void) => void
}

function Feed({
  onClose,
  tab,
  onTabChange,
  isDataLoading,
  hasFailed,
  isRoutesEnabled,
  selectMapObject,
  clubId,
  updateSelectedClubId,
  ...props
}: Props) {
  const { t } = useTranslation()
  const { trackClientAction } = useAnalytics()
  const { camera, setAutoCentering } = useMapInstance()
  const { raidFilters, hasFiltersSet } = useMapObjectFiltering()
  const refresh = useRefresh()
  const isWaitShort = useDelayedOff(!isDataLoading, SHORT_WAIT_MS)
  const mapObjects = useFragmentData(
    graphql`
      fragment ActivityFeed_mapObjects on MapObject @relay(plural: true) {
        id
        ...FilterableMapObject_mapObject @relay(mask: false)
        ...getMapObjectPosition_mapObject @relay(mask: false)
        post {
          id
          photoUrls
        }
        ...MrlGymInfoCard_mapObject
        ...MrlRouteInfoCard_mapObject
      }
    `,
    props.mapObjects,
  )
  const me = useFragmentData(
    graphql`
      fragment ActivityFeed_me on User {
        ...MrlGymInfoCard_me
      }
    `,
    props.me,
  )
  const gyms = mapObjects.filter(({ mrlGym }) => mrlGym)
  const foundGyms = gyms.filter((gym) => matchesRaidFilters(gym, raidFilters))
  const posts = mapObjects.filter(({ post }) => post)
  const routes = mapObjects.filter(({ mrlRoute }) => mrlRoute)

  const open = (mapObject: MapObject) => {
    // Has to come first, since it moves the map back.
    onClose()
    const place = getMapObjectPosition(mapObject)
    setAutoCentering(false)
    if (place) camera?.flyTo(place)
    const { id, mapObjectType } = mapObject
    void trackClientAction('NearbyDrawerMapObjectClick', { objectType: mapObjectType, dropId: id })
    selectMapObject(id, mapObjectType)
  }
  const openPost = (mapObject: MapObject) => {
    const payload = { postId: mapObject.post?.id, entryPoint: 'activity-drawer' }
    void trackClientAction('OpenPost', payload)
    open(mapObject)
  }
  const changeTab = (tabId: NearbyDrawerTab) => () => {
    void trackClientAction('ToggleNearbyDrawerTab', { tab: tabId })
    if (tabId === 'routes') void trackClientAction('ViewMrlRoutes', { source: 'activity_feed_routes_tab' })
    onTabChange(tabId)
  }
  const render = (found: readonly MapObject[], list: ReactNode) => {
    if (isDataLoading && !(isWaitShort && found.length)) {
      return <UISpinner size={44} color="dark" className={styles.spinner} />
    }
    if (!hasFailed || found.length) return list
    return <ErrorPanel errorMessage={t('MAP_OBJECTS_LOAD_ERROR')} reload={() => refresh()} />
  }

  return (
    <div className={styles.feed}>
      <div className={styles.header}>
        <UIIconButton icon={cross} size={22} color="dark" aria-label={t('CLOSE')} onClick={onClose} />
        {clubId ? (
          <ActivityFeedClubHeaderQR clubId={clubId} />
        ) : (
          <DialogTitle weight="extraBold">{t('NEARBY')}</DialogTitle>
        )}
      </div>
      <UITabs initialTab={tab} tabBarClassName={styles.tabs}>
        <UITab tabId="pois" name={t('ACTIVE')} onClick={changeTab('pois')}>
          {render(
            gyms,
            <div className={styles.tab}>
              <RaidFilterBar gyms={gyms} />
              {foundGyms.length ? (
                <NearbyCards>
                  {foundGyms.map((gym) => (
                    <MrlGymInfoCard key={gym.id} mapObject={gym} me={me} onCardClick={() => open(gym)} />
                  ))}
                </NearbyCards>
              ) : hasFiltersSet ? (
                <EmptyNearbyList textKey="NO_RESULTS_IN_AREA_TRY_ANOTHER_SELECTION" />
              ) : (
                <EmptyNearbyList canZoomIn isHappy textKey="BE_THE_FIRST_TO_LIGHT_A_FLARE" />
              )}
            </div>,
          )}
        </UITab>
        <UITab tabId="posts" name={t('POSTS')} onClick={changeTab('posts')}>
          {render(
            posts,
            posts.length ? (
              <NearbyPosts posts={posts} onOpen={openPost} />
            ) : (
              <EmptyNearbyList canZoomIn textKey="NO_SHARED_POSTS_NEARBY">
                {clubId && (
                  <UIButton fill="outline" onClick={() => updateSelectedClubId?.(null, refresh)}>
                    {t('VIEW_ALL_POSTS')}
                  </UIButton>
                )}
              </EmptyNearbyList>
            ),
          )}
        </UITab>
        <UITab tabId="routes" name={t('ROUTES')} isValid={isRoutesEnabled} onClick={changeTab('routes')}>
          {render(
            routes,
            routes.length ? (
              <NearbyRoutes routes={routes} onOpen={open} />
            ) : (
              <EmptyNearbyList textKey="NO_ROUTES" />
            ),
          )}
        </UITab>
      </UITabs>
    </div>
  )
}

/**
 * The gyms, posts and routes nearby. A tap on one closes the list and selects it on the map. The list doesn't re-render
 * while it is closed, so that it stays the same during the closing animation.
 */
export default memo(Feed, (_, { isOpen }) => !isOpen)
