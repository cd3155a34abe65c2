import { useTranslation } from 'react-i18next'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { CommunityRoleBadge } from '@/ui/badges/CommunityRoleBadge'
import { type CommunityRoles, getEventCommunityRoles } from '@/ui/badges/communityRoles'
import { UIText } from '@/ui/text/UIText'
import { useEventRenderer } from './EventRendererContext'
import styles from './HostedByBadge.module.css'

const TEXTS: [keyof CommunityRoles, text: string][] = [
  ['isMrlCL', 'HOSTED_BY_COMMUNITY_LEADER'],
  ['isMrlCA', 'HOSTED_BY_COMMUNITY_AMBASSADOR'],
  ['isPlayMorlet', 'HOSTED_BY_PLAY_MORLET'],
  ['isGrimhCA', 'HOSTED_BY_GRIMH_COMMUNITY_AMBASSADOR'],
]

/** The community programme that holds the meetup. */
export function HostedByBadge(_: { canOpenInfoDialog: boolean }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const roles = getEventCommunityRoles(hasFeatureFlag, useEventRenderer().event.badgeGrants)
  const [, text] = TEXTS.find(([role]) => roles[role]) ?? []
  return text ? (
    <div className={styles.badge}>
      <CommunityRoleBadge roles={roles} size="small" />
      <UIText variant="subtitle2" weight="bold">
        {t(text)}
      </UIText>
    </div>
  ) : null
}
