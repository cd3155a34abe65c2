import { expect, it } from 'vitest'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import {
  type CommunityRoles,
  getClubCommunityRoles,
  getCommunityBadgeAlias,
  getEventCommunityRoles,
  getUserCommunityRoles,
} from './communityRoles'

const allOn = () => true
const allOff = () => false
const without = (missing: FeatureFlag) => (flag: FeatureFlag) => flag !== missing
const withAliases = (...aliases: string[]) => aliases.map((alias) => ({ alias }))
const listRoles = (roles: CommunityRoles) =>
  Object.entries(roles).flatMap(([role, holds]) => (holds ? role : []))

const everyBadge = withAliases(
  'MRL_COMMUNITY_AMBASSADOR',
  'COMMUNITY_LEADER',
  'PLAY_MORLET',
  'GRIMH_COMMUNITY_AMBASSADOR',
)

it.each([
  ['no grants', getEventCommunityRoles(allOn, null), []],
  ['a leader’s meetup', getEventCommunityRoles(allOn, ['MARKED_CL_EVENT']), ['isMrlCL']],
  ['a club’s mark on a meetup', getEventCommunityRoles(allOn, ['MARKED_CL_CLUB']), []],
  ['an ambassador’s club', getClubCommunityRoles(allOn, ['MARKED_CA_CLUB']), ['isMrlCA', 'isOldMrlCA']],
  [
    'an ambassador’s club while clubs show none',
    getClubCommunityRoles(without(FeatureFlag.MRL_COMMUNITY_AMBASSADOR_CLUB), ['MARKED_CA_CLUB']),
    [],
  ],
  [
    'a monster club, which has no flag of its own',
    getClubCommunityRoles((flag) => flag === FeatureFlag.GRH_COMMUNITY_AMBASSADOR, ['MARKED_GRIMH_CA_CLUB']),
    ['isGrimhCA'],
  ],
  [
    'somebody with every badge',
    getUserCommunityRoles(allOn, everyBadge, ''),
    ['isMrlCL', 'isMrlCA', 'isOldMrlCA', 'isPlayMorlet', 'isGrimhCA'],
  ],
  ['the same with every flag off', getUserCommunityRoles(allOff, everyBadge), ['isPlayMorlet']],
  ['the same in Grimhollow', getUserCommunityRoles(allOn, everyBadge, 'GRIMH'), ['isGrimhCA']],
  ['the same in another game', getUserCommunityRoles(allOn, everyBadge, 'TUMBRIK'), []],
])('%s has the right roles', (_, roles, expected) => {
  expect(listRoles(roles)).toEqual(expected)
})

it.each([
  [everyBadge, undefined, 'MRL_COMMUNITY_AMBASSADOR'],
  [everyBadge, 'GRIMH', 'GRIMH_COMMUNITY_AMBASSADOR'],
  [withAliases('GRIMH_COMMUNITY_AMBASSADOR', 'COMMUNITY_LEADER'), undefined, 'COMMUNITY_LEADER'],
  [withAliases('PLAY_MORLET'), undefined, null],
  [undefined, undefined, null],
])('attaches one badge: %j in the game %s shows %s', (badges, game, alias) => {
  expect(getCommunityBadgeAlias(allOn, badges, game)).toBe(alias)
})
