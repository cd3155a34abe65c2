import { mapValues } from 'es-toolkit'
import { expect, it } from 'vitest'
import { createPublicDots } from './dots/createPublicDots'
import { findAtSamePlace } from './findAtSamePlace'
import { getHostRole } from './getHostRole'

const HERE = { latitude: 51.5, longitude: -0.1 }

const meetup = (
  id: string,
  badgeGrants: string[],
  mapObjectLocation: object | null = HERE,
  kind = 'CA_EVENT',
) => ({ id, mapObjectType: kind, event: { badgeGrants, mapObjectLocation }, park: null }) as never
const park = (id: string, location: object | null = HERE) =>
  ({ id, mapObjectType: 'PARK', event: null, park: { location } }) as never

it('draws a dot for each park and for each mark of a meetup, even if a coordinate is 0', () => {
  const dots = createPublicDots([
    park('green'),
    park('lost', null),
    park('half', { latitude: 51.5, longitude: null }),
    meetup('of an ambassador', ['MARKED_CA_EVENT'], { latitude: 0, longitude: 0 }),
    meetup('of a leader', ['MARKED_CL_EVENT']),
    meetup('of both', ['MARKED_CA_EVENT', 'MARKED_CL_EVENT']),
    meetup('of nobody', []),
    meetup('of another kind', ['MARKED_CA_EVENT'], HERE, 'EVENT'),
  ])
  expect(mapValues(dots, (ofKind) => ofKind.map(({ mapObjectId }) => mapObjectId))).toEqual({
    parks: ['green'],
    caEvents: ['of an ambassador', 'of both'],
    clEvents: ['of a leader', 'of both'],
  })
  expect(dots.caEvents[0]!.position).toEqual({ lat: 0, lng: 0 })
})

it.each([
  [['MARKED_CA_EVENT'], 'MRL_COMMUNITY_AMBASSADOR'],
  [['MARKED_CA_EVENT', 'MARKED_CL_EVENT'], 'COMMUNITY_LEADER'],
  [['MARKED_PLAY_MORLET_EVENT'], undefined],
])('finds the host’s role for a meetup with the marks %j: %s', (badgeGrants, role) => {
  expect(getHostRole(badgeGrants)).toBe(role)
})

it('finds what markers hide at any zoom level', () => {
  // A metre is about 0.000009 degrees.
  const north = (meters: number) => ({ ...HERE, latitude: HERE.latitude + meters * 0.000009 })
  const [green, near, far, lost] = [
    park('a'),
    meetup('b', [], north(8)),
    park('c', north(15)),
    park('d', null),
  ]
  expect(findAtSamePlace(near!, [green!, near!, far!, lost!])).toEqual([near, green, far])
  expect(findAtSamePlace(green!, [green!, near!, far!, lost!])).toEqual([green, near])
  expect(findAtSamePlace(lost!, [green!, lost!])).toEqual([lost])
})
