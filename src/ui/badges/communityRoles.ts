import { FeatureFlag } from '@/core/flags/FeatureFlag'
import type { FeatureFlags } from '@/core/flags/FeatureFlagContext'
import { GameCode } from '@/core/tables/GameCode'
import { BadgeAlias } from './BadgeAlias'
import { BadgeGrant } from './BadgeGrant'

type HasFeatureFlag = FeatureFlags['hasFeatureFlag']

/** The roles that somebody has in a game's community, or under which a meetup or club is run. */
export interface CommunityRoles {
  /** Community leader of Morletta. */
  isMrlCL: boolean
  /** Community ambassador of Morletta. */
  isMrlCA: boolean
  /** Always the same as `isMrlCA`. */
  isOldMrlCA: boolean
  /** Morletta's programme of organised play. */
  isPlayMorlet: boolean
  /** Community ambassador of Grimhollow. */
  isGrimhCA: boolean
}

/** For each role, the badge that marks it, and the feature flag without which the role never shows. */
type Marks = Record<Exclude<keyof CommunityRoles, 'isOldMrlCA'>, [mark: string, flag?: FeatureFlag]>

const EVENT_MARKS: Marks = {
  isMrlCL: [BadgeGrant.MARKED_CL_EVENT, FeatureFlag.MRL_COMMUNITY_LEADER],
  isMrlCA: [BadgeGrant.MARKED_CA_EVENT, FeatureFlag.MRL_COMMUNITY_AMBASSADOR],
  isPlayMorlet: [BadgeGrant.MARKED_PLAY_MORLET_EVENT],
  isGrimhCA: [BadgeGrant.MARKED_GRIMH_CA_EVENT, FeatureFlag.GRH_COMMUNITY_AMBASSADOR],
}

const CLUB_MARKS: Marks = {
  isMrlCL: [BadgeGrant.MARKED_CL_CLUB, FeatureFlag.MRL_COMMUNITY_LEADER_CLUB],
  isMrlCA: [BadgeGrant.MARKED_CA_CLUB, FeatureFlag.MRL_COMMUNITY_AMBASSADOR_CLUB],
  isPlayMorlet: [BadgeGrant.MARKED_PLAY_MORLET_CLUB],
  isGrimhCA: [BadgeGrant.MARKED_GRIMH_CA_CLUB, FeatureFlag.GRH_COMMUNITY_AMBASSADOR],
}

const USER_MARKS: Marks = {
  isMrlCL: [BadgeAlias.COMMUNITY_LEADER, FeatureFlag.MRL_COMMUNITY_LEADER],
  isMrlCA: [BadgeAlias.MRL_COMMUNITY_AMBASSADOR, FeatureFlag.MRL_COMMUNITY_AMBASSADOR],
  isPlayMorlet: [BadgeAlias.PLAY_MORLET],
  isGrimhCA: [BadgeAlias.GRIMH_COMMUNITY_AMBASSADOR, FeatureFlag.GRH_COMMUNITY_AMBASSADOR],
}

function findRoles(marks: Marks, hasFeatureFlag: HasFeatureFlag, found: readonly string[]): CommunityRoles {
  const has = ([mark, flag]: [string, FeatureFlag?]) =>
    found.includes(mark) && (!flag || hasFeatureFlag(flag))
  const isMrlCA = has(marks.isMrlCA)
  return {
    isMrlCL: has(marks.isMrlCL),
    isMrlCA,
    isOldMrlCA: isMrlCA,
    isPlayMorlet: has(marks.isPlayMorlet),
    isGrimhCA: has(marks.isGrimhCA),
  }
}

/** `BadgeGrant` values. */
export type BadgeGrants = readonly string[] | null | undefined

export const getEventCommunityRoles = (hasFeatureFlag: HasFeatureFlag, badgeGrants: BadgeGrants) =>
  findRoles(EVENT_MARKS, hasFeatureFlag, badgeGrants ?? [])

export const getClubCommunityRoles = (hasFeatureFlag: HasFeatureFlag, badgeGrants: BadgeGrants) =>
  findRoles(CLUB_MARKS, hasFeatureFlag, badgeGrants ?? [])

/** A person's badges, of which only the `BadgeAlias` matters. */
export type UserBadges = readonly { readonly alias: string }[] | null | undefined

const getGame = (alias: string): GameCode =>
  alias === BadgeAlias.GRIMH_COMMUNITY_AMBASSADOR ? GameCode.GRIMH : GameCode.MRL

/** With a game, only returns the roles that somebody has in that game. */
export function getUserCommunityRoles(
  hasFeatureFlag: HasFeatureFlag,
  badges: UserBadges,
  game?: string | null,
): CommunityRoles {
  const aliases = (badges ?? []).map(({ alias }) => alias)
  const ofGame = game ? aliases.filter((alias) => getGame(alias) === game) : aliases
  return findRoles(USER_MARKS, hasFeatureFlag, ofGame)
}

/** The badge to attach to somebody's avatar. */
export function getCommunityBadgeAlias(
  hasFeatureFlag: HasFeatureFlag,
  badges: UserBadges,
  game?: string | null,
): BadgeAlias | null {
  const roles = getUserCommunityRoles(hasFeatureFlag, badges, game)
  if (roles.isMrlCA) return BadgeAlias.MRL_COMMUNITY_AMBASSADOR
  if (roles.isMrlCL) return BadgeAlias.COMMUNITY_LEADER
  if (roles.isGrimhCA) return BadgeAlias.GRIMH_COMMUNITY_AMBASSADOR
  return null
}
