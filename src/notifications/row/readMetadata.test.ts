import { expect, it } from 'vitest'
import { readMetadata } from './readMetadata'

it.each<[unknown, string]>([
  [{ clubName: 'Raiders' }, 'Raiders'],
  [{ clubName: 5 }, ''],
  [{ clubName: null }, ''],
  [{ clubName: ['Raiders'] }, ''],
  [{}, ''],
  [['Raiders'], ''],
  ['Raiders', ''],
  [null, ''],
  [undefined, ''],
])('reads the group’s name from %j as "%s"', (metadata, clubName) => {
  expect(readMetadata(metadata)).toMatchObject({ clubName, clubId: '' })
})

it('reads as much of a suspension as it can', () => {
  const reasons = ['SPAM']
  expect(readMetadata({ reasons, latestExpirationTimestamp: '1700000000000' })).toMatchObject({
    reasons,
    latestExpirationTimestamp: 1_700_000_000_000,
  })
  const odd = readMetadata({ reasons: 'SPAM', latestExpirationTimestamp: 'soon' })
  expect([odd.reasons, odd.latestExpirationTimestamp]).toEqual([undefined, undefined])
})
