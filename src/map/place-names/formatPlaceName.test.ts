import { expect, it } from 'vitest'
import { formatPlaceName } from './formatPlaceName'
import { toPlaceNameParts } from './toPlaceNameParts'

const LONG = 'Llanfairpwllgwyngyllgogerychwyrndrobwll'

it.each([
  ['Haarlem', 'North Holland', 'NL', 'Haarlem, North Holland'],
  ['Haarlem', '', 'NL', 'Haarlem, NL'],
  ['Haarlem', '', '', 'Haarlem'],
  ['Utrecht', 'Utrecht', 'NL', 'Utrecht, NL'],
  ['Utrecht', 'Utrecht', '', 'Utrecht'],
  ['Monaco', '', 'Monaco', 'Monaco'],
  ['Monaco', 'Monaco', 'Monaco', 'Monaco'],
  ['', 'North Holland', 'NL', 'North Holland, NL'],
  ['', 'Monaco', 'Monaco', 'Monaco'],
  ['', 'North Holland', '', 'North Holland'],
  ['', '', 'NL', 'NL'],
  ['', '', '', ''],
  [LONG, 'Wales', 'GB', 'Llanfairpwllgwyngyllgoger..., Wales'],
  [LONG, `${LONG}a`, '', 'Llanfairpwllgwyngyllgoger..., Llanfairpwllgwyngyllgoger...'],
])('calls "%s" in "%s" in "%s" "%s"', (city, admin, country, name) => {
  const long = { cityLong: city, adminLong: admin, countryLong: country }
  expect(formatPlaceName({ cityShort: city, adminShort: admin, countryShort: country, ...long })).toBe(name)
})

it('treats two parts as one when their long names are the same', () => {
  const parts = { cityShort: 'New York', cityLong: 'New York', adminShort: 'NY', adminLong: 'New York' }
  expect(formatPlaceName({ ...parts, countryShort: 'US', countryLong: 'United States' })).toBe('New York, US')
})

it.each([
  [
    { locality: 'Haarlem', administrativeArea: 'NH', countryCode: 'NL', countryName: 'Nederland' },
    'Haarlem NH NL',
  ],
  [
    { locality: '2011', subLocality: 'Centrum', subAdministrativeArea: 'Kennemerland' },
    'Centrum Kennemerland ',
  ],
  [{ locality: '', subLocality: '12', countryName: 'Nederland' }, '  Nederland'],
])('finds the names in the phone’s address %j', (address, names) => {
  const { cityShort, cityLong, adminShort, adminLong, countryShort, countryLong } = toPlaceNameParts(address)
  expect([cityShort, adminShort, countryShort].join(' ')).toBe(names)
  expect([cityLong, adminLong, countryLong].join(' ')).toBe(names)
})
