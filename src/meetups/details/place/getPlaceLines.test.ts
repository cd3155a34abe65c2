import { expect, it } from 'vitest'
import { getPlaceLines } from './getPlaceLines'

const city = { cityLongName: 'Haarlem', stateShortName: 'NH', countryShortName: 'NL' }
const named = { ...city, name: 'Old crane', formattedAddress: 'Spaarne 1' }

it.each([
  ['Old crane', 'Haarlem, NH', named, 'Here'],
  ['Spaarne 1', 'Haarlem, NL', { ...named, name: '', stateShortName: '' }, 'Here'],
  ['Here', 'Haarlem, NH', city, 'Here'],
  ['Haarlem, NH', '', city, ''],
  ['1.500000, 2.250000', '', { cityLongName: 'Haarlem' }, null],
  ['Here', '1.500000, 2.250000', null, 'Here'],
])('says %j and %j', (name, whereabouts, place, address) => {
  expect(getPlaceLines({ lat: 1.5, lng: 2.25 }, place, address)).toEqual([name, whereabouts])
})
