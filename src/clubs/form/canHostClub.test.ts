import { expect, it } from 'vitest'
import { GameCode } from '@/core/tables/GameCode'
import { canHostClub } from './canHostClub'

const CLUB = {
  clubGameAssociation: GameCode.MRL as GameCode,
  isPrivate: false,
  hostedByCommunityAmbassador: true,
}

it.each<[string, Partial<typeof CLUB>, string[], boolean]>([
  ['in no programme', { hostedByCommunityAmbassador: false }, [], true],
  ['of Morletta', {}, ['MRL_COMMUNITY_AMBASSADOR'], true],
  ['of Morletta, by the maker', {}, ['ORVENDA'], true],
  ['of Morletta, with the badge of another', {}, ['GRIMH_COMMUNITY_AMBASSADOR'], false],
  ['of Grimhollow', { clubGameAssociation: 'GRIMH' }, ['GRIMH_COMMUNITY_AMBASSADOR'], true],
  ['of a game without programmes', { clubGameAssociation: 'TUMBRIK' }, ['ORVENDA'], false],
  ['that is private', { isPrivate: true }, ['ORVENDA'], false],
])('decides who can host a group %s', (_, changes, types, canHost) => {
  const badges = types.map((badgeType) => ({ badgeType }))
  expect(canHostClub({ ...CLUB, ...changes }, badges)).toBe(canHost)
})
