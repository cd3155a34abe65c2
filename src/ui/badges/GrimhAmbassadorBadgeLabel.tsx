import { BadgeLabel, type BadgeLabelProps } from './BadgeLabel'
import { GrimhAmbassadorBadgeIcon } from './GrimhAmbassadorBadgeIcon'
import { GrimhAmbassadorInfoDialog } from './info/GrimhAmbassadorInfoDialog'

/** Names an ambassador of Grimhollow's community. */
export const GrimhAmbassadorBadgeLabel = (label: BadgeLabelProps) => (
  <BadgeLabel
    {...label}
    icon={<GrimhAmbassadorBadgeIcon size="small" />}
    color="grimh-orange"
    InfoDialog={GrimhAmbassadorInfoDialog}
  />
)
