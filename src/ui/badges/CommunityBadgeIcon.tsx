import { BadgeAlias } from './BadgeAlias'
import { StarBadge, type StarBadgeProps } from './StarBadge'

interface Props extends StarBadgeProps {
  alias?: 'MRL_COMMUNITY_AMBASSADOR' | 'COMMUNITY_LEADER'
}

/** The badge of Morletta's community ambassadors and leaders. */
export const CommunityBadgeIcon = ({ alias, ...badge }: Props) => (
  <StarBadge {...badge} color={alias === BadgeAlias.COMMUNITY_LEADER ? 'cl-badge' : 'purple'} />
)
