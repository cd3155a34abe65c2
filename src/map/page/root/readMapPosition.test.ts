import { expect, it } from 'vitest'
import { readMapPosition } from './readMapPosition'

it.each([
  ['?lat=51.5&lng=-0.1&z=15.7', { center: { lat: 51.5, lng: -0.1 }, zoom: 15.7 }],
  ['?lat=51.5&lng=-0.1', { center: { lat: 51.5, lng: -0.1 } }],
  ['?lat=51.5&lng=-0.1&z=near', { center: { lat: 51.5, lng: -0.1 } }],
  ['?z=15', { zoom: 15 }],
  ['?lat=95&lng=10&z=15', { zoom: 15 }],
  ['?lat=50&lng=181', {}],
  ['?lat=0&lng=10', {}],
  ['?lat=51.5', {}],
  ['?lat=north&lng=10', {}],
])('the address %s leads to %o', (search, position) => {
  expect(readMapPosition(search)).toEqual(position)
})
