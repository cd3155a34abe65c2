import { sortBy } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { NearbyGroupsSection_mapObjects$key } from '@/__generated__/NearbyGroupsSection_mapObjects.graphql'
import type { NearbyGroupsSection_officialClub$key } from '@/__generated__/NearbyGroupsSection_officialClub.graphql'
import { getClubDistanceKm } from '@/clubs/card/getClubDistanceKm'
import { useClientSettings } from '@/core/flags/ClientSettingsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { useCurrentPosition } from '@/location/position/CurrentLocationContext'
import { TestListIds } from '@/ui/test-ids'
import { ActivitySectionHeader } from '../frame/ActivitySectionHeader'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import { ActivityCenterSlideId } from '../frame/slides/ActivityCenterSlideId'
import { ActivityCenterSlidePortal } from '../frame/slides/ActivityCenterSlidePortal'
import { useActivityCenterView } from '../frame/slides/ActivityCenterViewContext'
import { ActivityCenterClubList } from './ActivityCenterClubList'
import { ClubCardLazyLoader } from './ClubCardLazyLoader'
import styles from './clubCards.module.css'

const NoNearbyGroups = lazyPart(() => import('./NoNearbyGroups'))

const SLIDE = ActivityCenterSlideId.VIEW_ALL_GROUPS
const CARDS = 3

interface Props {
  /** Only map objects that are clubs. */
  mapObjects: NearbyGroupsSection_mapObjects$key
  /** The official club of the channel's game. */
  officialClub: NearbyGroupsSection_officialClub$key | null
}

/** The groups around the person, the nearest first. Without any, it invites people to create one. */
export function NearbyGroupsSection(props: Props) {
  const { t } = useTranslation()
  const { getMapPageSetting } = useClientSettings()
  const { showView, hideView } = useActivityCenterView()
  const position = useCurrentPosition()
  const mapObjects = useFragmentData(
    graphql`
      fragment NearbyGroupsSection_mapObjects on MapObject @relay(plural: true) {
        club {
          id
          location
          place {
            latitude
            longitude
          }
          ...ClubCardLazyLoader_club
        }
      }
    `,
    props.mapObjects,
  )
  const officialClub = useFragmentData(
    graphql`
      fragment NearbyGroupsSection_officialClub on Club {
        ...ClubCardLazyLoader_club
      }
    `,
    props.officialClub,
  )
  // Clubs without a location are sorted as if they were at the edge of the area that was searched.
  const edgeKm =
    (getMapPageSetting('activityCenterBoundingBoxRadiusMeters') ?? Number.POSITIVE_INFINITY) / 1000
  const clubs = sortBy(
    mapObjects.flatMap(({ club }) => club ?? []),
    [(club) => getClubDistanceKm(club, position) ?? edgeKm],
  )

  if (!officialClub && clubs.length === 0) return <NoNearbyGroups />
  return (
    <ActivitySectionRoot>
      <ActivityCenterSlidePortal slideId={SLIDE}>
        <ActivityCenterClubList officialClub={officialClub} clubs={clubs} close={() => hideView(SLIDE)} />
      </ActivityCenterSlidePortal>
      <ActivitySectionHeader title={t('NEARBY_GROUPS')} onClickViewAll={() => showView(SLIDE)} />
      <div className={styles.cards}>
        {officialClub && (
          <div data-test-list-id={TestListIds.OfficialClubCardId}>
            <ClubCardLazyLoader club={officialClub} />
          </div>
        )}
        {clubs.slice(0, officialClub ? CARDS - 1 : CARDS).map((club) => (
          <div key={club.id} data-test-list-id={TestListIds.UserClubCardId}>
            <ClubCardLazyLoader club={club} />
          </div>
        ))}
      </div>
    </ActivitySectionRoot>
  )
}
