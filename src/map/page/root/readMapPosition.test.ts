import { expect, it } from 'vitest'
import { readMapPosition } from './readMapPosition'

it.each([
  ['?lat=51.5&lng=-0.1&z=15.7', { center: { lat: 51.5, lng: -0.1 }, zoom: 15.7 }],
  ['?lat=51.5&lng=-0.1', { center: { lat: 51.5, lng: -0.1 } }],
  ['?lat=51.5&lng=-0.1&z=near', { center: { lat: 51.5, lng: -0.1 } }],
  ['?lat=95&lng=10', null],
  ['?lat=50&lng=181', null],
  ['?lat=0&lng=10', null],
  ['?lat=51.5', null],
  ['?lat=north&lng=10', null],
])('the address %s leads to %o', (search, position) => {
  expect(readMapPosition(search)).toEqual(position)
})
