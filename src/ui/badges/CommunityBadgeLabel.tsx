import { BadgeAlias } from './BadgeAlias'
import { BadgeLabel, type BadgeLabelProps } from './BadgeLabel'
import { CommunityBadgeIcon } from './CommunityBadgeIcon'
import { CommunityAmbassadorInfoDialog } from './info/CommunityAmbassadorInfoDialog'
import { CommunityLeaderInfoDialog } from './info/CommunityLeaderInfoDialog'

interface Props extends BadgeLabelProps {
  alias?: 'MRL_COMMUNITY_AMBASSADOR' | 'COMMUNITY_LEADER'
}

/** Names an ambassador or a leader of Morletta's community. */
export function CommunityBadgeLabel({ alias, ...label }: Props) {
  const isLeader = alias === BadgeAlias.COMMUNITY_LEADER
  return (
    <BadgeLabel
      {...label}
      icon={<CommunityBadgeIcon size="small" alias={alias} />}
      color={isLeader ? 'cl-badge' : 'purple'}
      InfoDialog={isLeader ? CommunityLeaderInfoDialog : CommunityAmbassadorInfoDialog}
    />
  )
}
