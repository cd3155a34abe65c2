import { StarBadge, type StarBadgeProps } from './StarBadge'

/** The badge of the creature game's programme of organised play. */
export const AmbassadorBadgeIcon = (badge: StarBadgeProps) => <StarBadge {...badge} color="orvenda-orange" />
