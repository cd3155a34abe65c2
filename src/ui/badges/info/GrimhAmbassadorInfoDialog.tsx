import { getGrhCommunityAmbassadorNewsUrl } from '@/core/i18n/outsideLinks'
import { GrimhAmbassadorBadgeIcon } from '../GrimhAmbassadorBadgeIcon'
import { BadgeInfoDialog } from './BadgeInfoDialog'
import type { InfoDialogProps } from './InfoDialogProps'

export const GrimhAmbassadorInfoDialog = (dialog: InfoDialogProps) => (
  <BadgeInfoDialog
    {...dialog}
    icon={<GrimhAmbassadorBadgeIcon size="small" />}
    color="grimh-orange"
    name="GRIMH_COMMUNITY_AMBASSADOR"
    title="GRIMH_COMMUNITY_AMBASSADOR_DESCRIPTION_TITLE"
    paragraphs={[
      'GRIMH_COMMUNITY_AMBASSADOR_DESCRIPTION_PAR_1',
      'GRIMH_COMMUNITY_AMBASSADOR_DESCRIPTION_PAR_2',
      'GRIMH_COMMUNITY_AMBASSADOR_DESCRIPTION_PAR_3',
    ]}
    href={getGrhCommunityAmbassadorNewsUrl()}
    backdropDismiss={false}
  />
)
