import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CommunityBadgeLabel } from '@/ui/badges/CommunityBadgeLabel'
import { getEventCommunityRoles } from '@/ui/badges/communityRoles'
import { GrimhAmbassadorBadgeLabel } from '@/ui/badges/GrimhAmbassadorBadgeLabel'
import { PlayMorletChip } from '@/ui/badges/PlayMorletChip'
import { useEventRenderer } from './EventRendererContext'
import styles from './HostedByBadge.module.css'

/** The label of the community programme under which the meetup is held. */
export function HostedByBadge({ canOpenInfoDialog }: { canOpenInfoDialog: boolean }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const roles = getEventCommunityRoles(hasFeatureFlag, useEventRenderer().event.badgeGrants)
  const label = { spacerWidth: 5, canOpenInfoDialog }

  const renderLabel = () => {
    if (roles.isMrlCL) {
      return (
        <CommunityBadgeLabel {...label} alias="COMMUNITY_LEADER" text={t('HOSTED_BY_COMMUNITY_LEADER')} />
      )
    }
    if (roles.isMrlCA) return <CommunityBadgeLabel {...label} text={t('HOSTED_BY_COMMUNITY_AMBASSADOR')} />
    if (roles.isPlayMorlet) return <PlayMorletChip {...label} text={t('HOSTED_BY_PLAY_MORLET')} />
    if (roles.isGrimhCA) {
      return <GrimhAmbassadorBadgeLabel spacerWidth={5} text={t('HOSTED_BY_GRIMH_COMMUNITY_AMBASSADOR')} />
    }
    return null
  }
  const badge = renderLabel()
  return badge && <div className={styles.badge}>{badge}</div>
}
