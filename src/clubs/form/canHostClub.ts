import { GameCode } from '@/core/tables/GameCode'
import type { ClubFormState } from './ClubFormState'

/** For each game with a community programme, the badges that allow people to run a new group under it. */
const HOST_BADGES: { readonly [game: string]: readonly string[] } = {
  [GameCode.MRL]: ['MRL_COMMUNITY_AMBASSADOR', 'ORVENDA'],
  [GameCode.GRIMH]: ['GRIMH_COMMUNITY_AMBASSADOR'],
}

/** Whether somebody with these badges can create such a group. */
export function canHostClub(
  {
    hostedByCommunityAmbassador,
    isPrivate,
    clubGameAssociation,
  }: Pick<ClubFormState, 'hostedByCommunityAmbassador' | 'isPrivate' | 'clubGameAssociation'>,
  badges: readonly { readonly badgeType: string }[],
): boolean {
  if (!hostedByCommunityAmbassador) return true
  const types = HOST_BADGES[clubGameAssociation ?? ''] ?? []
  return !isPrivate && badges.some(({ badgeType }) => types.includes(badgeType))
}
