import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { getEventCommunityRoles } from '@/ui/badges/communityRoles'
import { HostedByLabel } from '@/ui/badges/HostedByLabel'
import { useEventRenderer } from './EventRendererContext'
import styles from './HostedByBadge.module.css'

/** The label of the community programme that the meetup is held under. */
export function HostedByBadge({ canOpenInfoDialog }: { canOpenInfoDialog: boolean }) {
  const { hasFeatureFlag } = useFeatureFlags()
  const roles = getEventCommunityRoles(hasFeatureFlag, useEventRenderer().event.badgeGrants)
  if (!Object.values(roles).includes(true)) return null
  return (
    <div className={styles.badge}>
      <HostedByLabel roles={roles} canOpenInfoDialog={canOpenInfoDialog} />
    </div>
  )
}
