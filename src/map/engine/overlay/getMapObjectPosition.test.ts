import { expect, it } from 'vitest'
import { getMapObjectPosition, type OverlayMapObject } from './getMapObjectPosition'

const location = { latitude: 52, longitude: 4 }

it.each([
  ['a gym', { mrlGym: { location } }, { lat: 52, lng: 4 }],
  ['a route, at its start', { mrlRoute: { startPoi: { location } } }, { lat: 52, lng: 4 }],
  ['a meetup', { event: { location: '[4, 52]' } }, { lat: 52, lng: 4 }],
  ['a club where the equator meets the prime meridian', { club: { location: '[0, 0]' } }, { lat: 0, lng: 0 }],
  ['a park that the backend cannot place', { park: { location: { latitude: 0, longitude: 4 } } }, null],
  ['a club with an unreadable place', { club: { location: 'Haarlem' } }, null],
  ['an area', {}, null],
])('finds %s', (_, mapObject, position) => {
  expect(getMapObjectPosition(mapObject as unknown as OverlayMapObject)).toEqual(position)
})
