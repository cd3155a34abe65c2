import { getMrlCommunityAmbassadorPostUrl } from '@/core/i18n/outsideLinks'
import { CommunityBadgeIcon } from '../CommunityBadgeIcon'
import { BadgeInfoDialog } from './BadgeInfoDialog'
import type { InfoDialogProps } from './InfoDialogProps'

export const CommunityAmbassadorInfoDialog = (dialog: InfoDialogProps) => (
  <BadgeInfoDialog
    {...dialog}
    icon={<CommunityBadgeIcon size="small" />}
    color="purple"
    name="MORLETTA_COMMUNITY_AMBASSADOR"
    title="MORLETTA_COMMUNITY_AMBASSADOR_DESCRIPTION_TITLE"
    paragraphs={[
      'MORLETTA_COMMUNITY_AMBASSADOR_DESCRIPTION_PAR_1',
      'MORLETTA_COMMUNITY_AMBASSADOR_DESCRIPTION_PAR_2',
      'MORLETTA_COMMUNITY_AMBASSADOR_DESCRIPTION_PAR_3',
    ]}
    href={getMrlCommunityAmbassadorPostUrl()}
    backdropDismiss={false}
  />
)
