import { type ComponentProps, useEffect, useEffectEvent } from 'react'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { getChannelMapPath, isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { useStillOnPageCheck } from '@/core/navigation/useStillOnPageCheck'
import { TeamUpStore } from '@/core/storage/TeamUpStore'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { classNames } from '@/ui/classNames'
import { VIEW_MAP_ICON_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import { useTeamUpEligibility } from './eligibility/useTeamUpEligibility'
import { startAtTop } from './startAtTop'
import { useTeamUpDrawer } from './TeamUpContext'
import { useTeamUpFlow } from './TeamUpFlowContext'
import styles from './TeamUpStart.module.css'
import type { HostableRaidSearch } from './useHostableRaids'

/** Opening a map is so much work that the drawer would freeze while it closes, so the map waits for this long. */
const CLOSING_MS = 450

interface WayProps extends ComponentProps<typeof UIAsyncButton> {
  title: string
  details: string
  /** The details say what is still being found out. */
  isSearching?: boolean
}

const Way = ({ title, details, isSearching, ...button }: WayProps) => (
  <UIAsyncButton
    {...button}
    isBusy={isSearching}
    expand="block"
    className={classNames(styles.way, isSearching && styles.searching)}
    btnContentClassName={styles.words}
  >
    <UIText variant="h3" weight="bold">
      {title}
    </UIText>{' '}
    <UIText variant="subtitle1" weight="bold">
      {details}
    </UIText>
  </UIAsyncButton>
)

interface Props {
  search: HostableRaidSearch
  chooseRaid: () => void
}

/** The two ways into team-up. */
export function TeamUpStart({ search, chooseRaid }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { hideTeamUp } = useTeamUpDrawer()
  const { joinQueue } = useTeamUpFlow()
  const isEligible = useTeamUpEligibility()
  const { location, navigate } = useRouter()
  const watchPage = useStillOnPageCheck()
  const { selectedRealityChannelId } = useSelectedRealityChannel()

  const begin = useEffectEvent(() => {
    TeamUpStore.refreshFunnelId()
    void trackClientTeamUpAction('TeamUpV2StartFunnel')
  })
  useEffect(() => begin(), [])

  const host = async () => {
    if (await isEligible('canLocallyHostTeamUp')) chooseRaid()
  }
  const join = async () => {
    if (await isEligible('canJoinTeamUp')) await joinQueue()
  }

  const showMap = () => {
    hideTeamUp()
    if (isMapPath(location.pathname)) return
    const isStillHere = watchPage()
    setTimeout(() => {
      if (isStillHere()) navigate(getChannelMapPath(selectedRealityChannelId))
    }, CLOSING_MS)
  }

  const hasRaids = search.raids.length > 0
  const getHostingDetails = () => {
    if (search.isSearching) return t('LOOKING_FOR_RAIDS_NEAR_YOU')
    if (hasRaids || search.hasFailed) return t('MUST_BE_AT_OR_NEARBY_THE_RAID')
    return t('SORRY_NO_AVAILABLE_RAIDS_NEAR_YOU_AT_THIS_TIME')
  }
  return (
    <div ref={startAtTop} tabIndex={-1} className={styles.start}>
      <UIText variant="h4" color="dark">
        {t('TEAM_UP_START_DESCRIPTION')}
      </UIText>
      <Way
        title={t('HOST_A_RAID')}
        details={getHostingDetails()}
        isSearching={search.isSearching}
        disabled={!hasRaids && !search.isSearching}
        onClick={host}
      />
      {search.hasFailed && (
        <div role="alert" className={styles.failure}>
          <UIText variant="subtitle1" color="dark">
            {t(search.isPlaceUnknown ? 'SORRY_WE_CANT_FIND_YOUR_LOCATION' : 'RAIDS_NEAR_YOU_HAVE_NOT_LOADED')}
          </UIText>
          <UIButton size="small" color="secondary" onClick={search.retry}>
            {t('RETRY')}
          </UIButton>
        </div>
      )}
      <Way title={t('JOIN_A_RAID')} details={t('WITH_TRAINERS_IN_AREA')} onClick={join} />
      <UIButton fill="clear" color="dark" className={styles.map} onClick={showMap}>
        <UIImage src={{ ...VIEW_MAP_ICON_IMAGE, width: 42, height: 42 }} />
        <UIText variant="subtitle1" weight="bold">
          {t('QUILLMAR_MAP')}
        </UIText>
      </UIButton>
    </div>
  )
}
