import { StarBadge, type StarBadgeProps } from './StarBadge'

/** The badge of Morletta's programme of organised play. */
export const AmbassadorBadgeIcon = (badge: StarBadgeProps) => <StarBadge {...badge} color="orvenda-orange" />
