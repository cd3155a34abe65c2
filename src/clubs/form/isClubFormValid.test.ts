import { expect, it } from 'vitest'
import type { ClubFormState } from './ClubFormState'
import { canHostClub } from './canHostClub'
import { isClubFormValid } from './isClubFormValid'

const CLUB: ClubFormState = {
  clubName: 'Owls',
  clubLocation: { name: 'Market hall', formattedAddress: '', latitude: 51.5, longitude: -0.12 },
  clubGameAssociation: 'MRL',
  isPrivate: false,
  onlyAllowAdminsToCreateChannels: true,
  onlyAllowAdminsToCreateEvents: true,
  hostedByCommunityAmbassador: true,
}

it.each<[string, Partial<ClubFormState>, boolean]>([
  ['is complete', {}, true],
  ['has a name of three letters between blanks', { clubName: ' owl ' }, true],
  ['has a name of two letters between blanks', { clubName: '  ow  ' }, false],
  ['has a very long name, which the backend judges', { clubName: 'a'.repeat(200) }, true],
  ['has no home base', { clubLocation: undefined }, false],
  ['has no game', { clubGameAssociation: undefined }, false],
])('a group that %s', (_, changes, isValid) => {
  expect(isClubFormValid({ ...CLUB, ...changes })).toBe(isValid)
})

it.each<[string, Partial<ClubFormState>, string[], boolean]>([
  ['in no programme', { hostedByCommunityAmbassador: false }, [], true],
  ['of the first game', {}, ['MRL_COMMUNITY_AMBASSADOR'], true],
  ['of the first game, by the maker', {}, ['ORVENDA'], true],
  ['of the first game, with the badge of another', {}, ['GRIMH_COMMUNITY_AMBASSADOR'], false],
  ['of the other game', { clubGameAssociation: 'GRIMH' }, ['GRIMH_COMMUNITY_AMBASSADOR'], true],
  ['of a game without programmes', { clubGameAssociation: 'TUMBRIK' }, ['ORVENDA'], false],
  ['that is private', { isPrivate: true }, ['ORVENDA'], false],
])('hosts a group %s', (_, changes, types, canHost) => {
  const badges = types.map((badgeType) => ({ badgeType }))
  expect(canHostClub({ ...CLUB, ...changes }, badges)).toBe(canHost)
})
