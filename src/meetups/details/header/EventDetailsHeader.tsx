import create from 'ionicons/svg/create-outline.svg?raw'
import type { ReactNode } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { LatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubPath } from '@/core/navigation/routes/clubPaths'
import { useNavigate } from '@/core/navigation/useNavigate'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import type { BadgeGrants } from '@/ui/badges/communityRoles'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIText } from '@/ui/text/UIText'
import styles from './EventDetailsHeader.module.css'
import { GroupRow, type MeetupGroup } from './GroupRow'
import { HostRibbon } from './HostRibbon'
import { HostRow, type MeetupHost } from './HostRow'
import { LiveEventRow } from './LiveEventRow'
import { MeetupMap } from './MeetupMap'

interface Props {
  eventName: string
  eventDetails?: string | null
  eventBadges?: BadgeGrants
  /** Without it there is no map. */
  latlng?: LatLng | null
  creator: MeetupHost
  club?: MeetupGroup | null
  quillmarLiveEventName?: string | null
  /** Whether the meetup is at a map object. */
  isPoiEvent?: boolean
  disableRouteToClub?: boolean
  /** Asked before the person leaves for the group; false keeps them here. */
  onBeforeAction?: () => boolean
  /** Called when the app has navigated to the group. */
  onRouteToClub?: () => void
  /** Adds a button beside the name. */
  onEditMeetup?: () => void

  /** Drawn on the map, at the meetup's place. */
  mapAvatar?: ReactNode
  /** Drawn instead of the map if there is no `latlng`. */
  maplessAvatar?: ReactNode
  overflowMenu?: ReactNode
  inappropriatePhoto?: ReactNode
  inappropriateName?: ReactNode
  inappropriateDetails?: ReactNode
  dateTimeAndLocation?: ReactNode
  locationViewCard?: ReactNode
  /** Who is coming, or is invited. */
  children?: ReactNode
  /** What people get for checking in. */
  rewards?: ReactNode
  comments?: ReactNode
  /** A bar at the bottom of the page that doesn't scroll away. */
  drawer?: ReactNode
}

/**
 * The layout of a meetup's page, with slots for what the caller adds. It loads no data, so that it can also preview a
 * meetup that doesn't exist yet.
 */
export function EventDetailsHeader({ eventDetails, latlng, creator, club, onEditMeetup, ...props }: Props) {
  const { t } = useTranslation()
  const navigate = useNavigate()
  const baseRoute = useClubsPageBaseRoute()
  const isGlenmora = useFeatureFlags().hasFeatureFlag(FeatureFlag.GLENMORA_MAP_PROVIDER)
  const liveEvent = props.isPoiEvent ? t('THRENVAL') : props.quillmarLiveEventName

  const goToClub = () => {
    if (!club || props.onBeforeAction?.() === false) return
    navigate(getClubPath(club.id, baseRoute), { keepSearch: true })
    props.onRouteToClub?.()
  }

  return (
    <section className={styles.page}>
      <div className={styles.main}>
        <div className={styles.column}>
          <div className={styles.top}>
            {latlng ? (
              <MeetupMap place={latlng} provider={isGlenmora ? 'GLENMORA' : 'GOOGLE'}>
                {props.mapAvatar}
              </MeetupMap>
            ) : (
              <div className={styles.noMap}>{props.maplessAvatar}</div>
            )}
          </div>
          <div className={styles.bar} aria-hidden="true">
            <UIText variant="h4" weight="bold" color="dark" textOverflow="ellipsis">
              {props.eventName}
            </UIText>
          </div>
          <div className={styles.content}>
            {props.inappropriatePhoto}
            <div>
              {props.overflowMenu && <div className={styles.overflow}>{props.overflowMenu}</div>}
              <div className={styles.ribbon}>
                <HostRibbon badgeGrants={props.eventBadges} />
              </div>
              <div className={styles.title}>
                <div className={styles.name}>
                  <DialogTitle variant="h2">{props.eventName}</DialogTitle>
                </div>
                {onEditMeetup && (
                  <UIIconButton
                    icon={create}
                    size={20}
                    color="primary"
                    aria-label={t('EDIT_MEETUP')}
                    className={styles.edit}
                    onClick={() => onEditMeetup()}
                  />
                )}
              </div>
              {props.inappropriateName}
            </div>
            <div className={styles.facts}>
              {props.dateTimeAndLocation}
              {liveEvent && <LiveEventRow name={liveEvent} />}
              {props.locationViewCard}
              {props.children}
            </div>
            {props.rewards}
            {eventDetails && (
              <div>
                <UIText color="dark" className={styles.details}>
                  {eventDetails}
                </UIText>
                {props.inappropriateDetails}
              </div>
            )}
            <div className={styles.hosts}>
              <HostRow host={creator} game={club?.game} />
              {club && <GroupRow group={club} onClick={props.disableRouteToClub ? undefined : goToClub} />}
            </div>
            {props.comments}
          </div>
        </div>
      </div>
      {props.drawer}
    </section>
  )
}
