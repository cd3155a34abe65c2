import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { usePeople } from '../people/PeopleContext'
import type { BadgeProps } from './BadgeProps'
import { CommunityRoleBadge } from './CommunityRoleBadge'
import { getUserCommunityRoles, type UserBadges } from './communityRoles'

interface Props extends Pick<BadgeProps, 'size' | 'overflow'> {
  badges: UserBadges
  /** The game in whose context the person is shown: by default, the screen's. If there is none, every role counts. */
  game?: string | null
}

/** The badge of somebody's role in a game's community, to place over their avatar. */
export function UserCommunityBadge({ badges, game, size = 'large', overflow }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const { game: gameAround } = usePeople()
  const roles = getUserCommunityRoles(hasFeatureFlag, badges, game ?? gameAround)
  return <CommunityRoleBadge roles={roles} variant="stroke" size={size} overflow={overflow} />
}
