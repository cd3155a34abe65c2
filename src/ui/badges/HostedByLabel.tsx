import { useTranslation } from '@/core/i18n/useTranslation'
import { BadgeAlias } from './BadgeAlias'
import type { BadgeLabelProps } from './BadgeLabel'
import { CommunityBadgeLabel } from './CommunityBadgeLabel'
import type { CommunityRoles } from './communityRoles'
import { GrimhAmbassadorBadgeLabel } from './GrimhAmbassadorBadgeLabel'
import { PlayMorletChip } from './PlayMorletChip'

interface Props extends Omit<BadgeLabelProps, 'text'> {
  roles: CommunityRoles
}

/** Names the community programme under which a meetup or a group is run. */
export function HostedByLabel({ roles, ...props }: Props) {
  const { t } = useTranslation()
  const label = { spacerWidth: 5, ...props }
  if (roles.isMrlCL) {
    return (
      <CommunityBadgeLabel
        {...label}
        alias={BadgeAlias.COMMUNITY_LEADER}
        text={t('HOSTED_BY_COMMUNITY_LEADER')}
      />
    )
  }
  if (roles.isMrlCA || roles.isOldMrlCA) {
    return <CommunityBadgeLabel {...label} text={t('HOSTED_BY_COMMUNITY_AMBASSADOR')} />
  }
  if (roles.isPlayMorlet) return <PlayMorletChip {...label} text={t('HOSTED_BY_PLAY_MORLET')} />
  if (roles.isGrimhCA) {
    return <GrimhAmbassadorBadgeLabel {...label} text={t('HOSTED_BY_GRIMH_COMMUNITY_AMBASSADOR')} />
  }
  return null
}
