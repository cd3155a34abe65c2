import { AmbassadorBadgeIcon } from './AmbassadorBadgeIcon'
import { BadgeLabel, type BadgeLabelProps } from './BadgeLabel'
import { PlayMorletInfoDialog } from './info/PlayMorletInfoDialog'

/** Marks what the programme of organised play holds. */
export const PlayMorletChip = (label: BadgeLabelProps) => (
  <BadgeLabel
    {...label}
    icon={<AmbassadorBadgeIcon size="small" />}
    color="orvenda-orange"
    InfoDialog={PlayMorletInfoDialog}
  />
)
