import { expect, it } from 'vitest'
import type { ClubFormState } from './ClubFormState'
import { findMissing } from './findMissing'

const CLUB: ClubFormState = {
  clubName: 'Owls',
  clubLocation: { name: 'Market hall', formattedAddress: '', latitude: 51.5, longitude: -0.12 },
  clubGameAssociation: 'MRL',
  isPrivate: false,
  onlyAllowAdminsToCreateChannels: true,
  onlyAllowAdminsToCreateEvents: true,
  hostedByCommunityAmbassador: true,
}

it.each<[string, Partial<ClubFormState>, string[]]>([
  ['is complete', {}, []],
  ['has a name of three letters between blanks', { clubName: ' owl ' }, []],
  ['has a name of two letters between blanks', { clubName: '  ow  ' }, ['clubName']],
  ['has a very long name, which the backend judges', { clubName: 'a'.repeat(200) }, []],
  ['has no home base', { clubLocation: undefined }, ['clubLocation']],
  ['has no game', { clubGameAssociation: undefined }, ['clubGameAssociation']],
])('finds what is missing in a new group that %s', (_, changes, fields) => {
  const missing = Object.entries(findMissing({ ...CLUB, ...changes }, true))
  expect(missing.flatMap(([field, text]) => (text ? field : []))).toEqual(fields)
})
