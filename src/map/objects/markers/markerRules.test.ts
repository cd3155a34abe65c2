import { expect, it } from 'vitest'
import { getClubCommunityRoles } from '@/ui/badges/communityRoles'
import { groupRouteMarkersByStartPoi } from '../../record/groupRouteMarkersByStartPoi'
import { setImageUrlSize } from '../../record/setImageUrlSize'
import { getMarkerBadge } from './getMarkerBadge'
import { getGymActivity } from './gyms/getGymActivity'

const people = (count: number) => Array.from({ length: count }, (_, index) => ({ id: `person-${index}` }))

it.each([
  [0, 0, false, false],
  [0, 1, true, false],
  [5, 5, true, false],
  [6, 0, true, true],
  [0, 6, true, true],
])('a gym with %i flares and %i people in its chat flares: %s, fast: %s', (flares, members, ...expected) => {
  const gym = { beacons: people(flares).map((user) => ({ user })), chat: { members: people(members) } }
  const { isFlaring, isFastFlaring } = getGymActivity(gym, () => false)
  expect([isFlaring, isFastFlaring]).toEqual(expected)
})

it('groups the routes that begin at the same stop', () => {
  const createRoute = (id: string, fortId: string | null) => ({ id, mrlRoute: { startPoi: { fortId } } })
  const [a, b, c, d] = [
    createRoute('a', 'mill'),
    createRoute('b', 'gate'),
    createRoute('c', 'mill'),
    createRoute('d', null),
  ] as const
  expect(groupRouteMarkersByStartPoi([a, b, c, d, { id: 'park', mrlRoute: null }])).toEqual({
    groupedRouteMarkers: [[a, c]],
    singleRouteMarkers: [b],
  })
})

it.each([
  ['https://stops.example/mill', 'https://stops.example/mill=s40'],
  ['https://stops.example/mill=s600-c', 'https://stops.example/mill=s40'],
])('asks for %s in the right size', (url, sized) => {
  expect(setImageUrlSize(url, 40)).toBe(sized)
})

it('shows the badge of a leader before that of an ambassador', () => {
  const roles = getClubCommunityRoles(() => true, ['MARKED_CA_CLUB', 'MARKED_CL_CLUB'])
  expect(getMarkerBadge(roles)).toBe('COMMUNITY_LEADER')
})
