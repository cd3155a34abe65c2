import { getCommunitySiteUrl } from '@/core/i18n/outsideLinks'
import { CommunityBadgeIcon } from '../CommunityBadgeIcon'
import { BadgeInfoDialog } from './BadgeInfoDialog'
import type { InfoDialogProps } from './InfoDialogProps'

export const CommunityLeaderInfoDialog = (dialog: InfoDialogProps) => (
  <BadgeInfoDialog
    {...dialog}
    icon={<CommunityBadgeIcon size="small" alias="COMMUNITY_LEADER" />}
    color="cl-badge"
    name="MORLETTA_COMMUNITY_LEADER"
    title="MORLETTA_COMMUNITY_LEADER_DESCRIPTION_TITLE"
    paragraphs={[
      'MORLETTA_COMMUNITY_LEADER_DESCRIPTION_PAR_1',
      'MORLETTA_COMMUNITY_LEADER_DESCRIPTION_PAR_2',
      'MORLETTA_COMMUNITY_LEADER_DESCRIPTION_PAR_3',
    ]}
    href={getCommunitySiteUrl()}
    backdropDismiss={false}
  />
)
