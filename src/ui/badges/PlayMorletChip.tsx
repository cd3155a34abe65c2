import { AmbassadorBadgeIcon } from './AmbassadorBadgeIcon'
import { BadgeLabel, type BadgeLabelProps } from './BadgeLabel'
import { PlayMorletInfoDialog } from './info/PlayMorletInfoDialog'

/** Marks something as part of the programme of organised play. */
export const PlayMorletChip = (label: BadgeLabelProps) => (
  <BadgeLabel
    {...label}
    icon={<AmbassadorBadgeIcon size="small" />}
    color="orvenda-orange"
    InfoDialog={PlayMorletInfoDialog}
  />
)
