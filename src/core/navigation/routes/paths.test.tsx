import { act, render } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'
import { decodeActionData } from '../url-actions/actionData'
import { type Router, useRouter } from '../useRouter'
import {
  getActivityCenterPath,
  getChannelMapPath,
  navigateToActivityCenter,
  replaceWithChannelMap,
} from './activityCenterPaths'
import {
  getClubChannelInvitePath,
  getClubFeedEventPath,
  getClubInvitePath,
  getClubPath,
  navigateToChannelMessage,
  navigateToClubChannel,
  navigateToClubChannelWith,
  navigateToClubFeed,
  navigateToClubFeedEvent,
  navigateToClubs,
} from './clubPaths'
import { getMapObjectPath } from './mapObjectPaths'
import { navigateToDmChannel, navigateToMessageRequests, navigateToMessages } from './messagePaths'

afterEach(() => window.simulatedGame?.remove())

it.each([
  [getActivityCenterPath(), '/activity-center'],
  [
    getActivityCenterPath('7', 'showMyMeetups', 'e30%3D'),
    '/activity-center/7?action=showMyMeetups&actionData=e30%3D',
  ],
  [getActivityCenterPath('', '', 'e30%3D'), '/activity-center'],
  [getChannelMapPath('7'), '/activity-center/7/map'],
  [getChannelMapPath(), '/activity-center'],
  [getClubPath('5'), '/clubs?clubId=5'],
  [getClubPath(''), '/clubs?'],
  [getClubInvitePath('5', true), '/clubs?hasInvite=true&clubId=5'],
  [getClubInvitePath('', false), '/clubs?hasInvite=false'],
  [getClubChannelInvitePath('5', '9', true), '/clubs/5/9?hasInvite=true'],
  [getClubFeedEventPath('5', '7'), '/clubs/5/feed?eventId=7'],
])('%s leads to %s', (path, expected) => expect(path).toBe(expected))

it.each([
  [getClubPath('5&token=x'), '/clubs?clubId=5%26token%3Dx'],
  [getClubFeedEventPath('../user?a=', '7#'), '/clubs/..%2Fuser%3Fa%3D/feed?eventId=7%23'],
  [
    getActivityCenterPath('7/map', 'a&token=x', 'e30=&b+'),
    '/activity-center/7%2Fmap?action=a%26token=x&actionData=e30=%26b%2B',
  ],
])('an id from a link adds nothing to the address: %s', (path, expected) => expect(path).toBe(expected))

it('a link to a map object asks the map to select it', () => {
  const query = new URL(getMapObjectPath('52.3', '4.9', 'a/b', 'MRL'), 'https://app.example').searchParams
  const { actionData, ...rest } = Object.fromEntries(query)
  expect(rest).toEqual({ lat: '52.3', lng: '4.9', mapObjId: 'a/b', action: 'selectMapObject' })
  expect(decodeActionData(actionData!)).toEqual({ game: 'MRL' })
})

let router: Router
const Page = () => {
  router = useRouter()
  return null
}
const at = () => router.location.pathname + router.location.search

/** Starts at "/map?z=3", which came after "/user". */
const start = () =>
  render(
    <MemoryRouter initialEntries={['/user', '/map?z=3']}>
      <Page />
    </MemoryRouter>,
  )

describe('going to a page', () => {
  it.each<[string, (router: Router) => void]>([
    ['/clubs', (router) => navigateToClubs(router)],
    ['/clubs?clubId=5', (router) => navigateToClubs(router, '5')],
    ['/clubs?z=3&clubId=5', (router) => navigateToClubs(router, '5', true)],
    ['/clubs/5/9?messageId=1', (router) => navigateToChannelMessage(router, '5', '9', '1')],
    ['/clubs/5/feed', (router) => navigateToClubFeed(router, '5')],
    ['/activity-center/7', ({ navigate }) => navigateToActivityCenter(navigate, '7')],
    ['/messages/channel/7?z=3', (router) => navigateToDmChannel(router, '7', false, true)],
    ['/messages/requests', (router) => navigateToMessageRequests(router)],
  ])('%s can be undone', (address, go) => {
    start()
    act(() => go(router))
    expect(at()).toBe(address)
    act(() => router.navigate(-1))
    expect(at()).toBe('/map?z=3')
  })

  it.each<[string, (router: Router) => void]>([
    ['/messages', (router) => navigateToMessages(router, true)],
    ['/clubs/5/9', (router) => navigateToClubChannel(router, '5', '9', true)],
    [
      '/clubs/5/9?z=3',
      ({ navigate, location }) => navigateToClubChannelWith(navigate, location, '5', '9', true, true),
    ],
    ['/clubs/5/feed?z=3&eventId=7', (router) => navigateToClubFeedEvent(router, '5', '7', true, true)],
    [
      '/activity-center/7/map?z=3',
      ({ navigate, location }) => replaceWithChannelMap(navigate, location, '7', true),
    ],
  ])('%s can take the place of the present one', (address, go) => {
    start()
    act(() => go(router))
    expect(at()).toBe(address)
    act(() => router.navigate(-1))
    expect(at()).toBe('/user')
  })
})

it('in Grimhollow a club has a page of its own, and all clubs the usual one', async () => {
  vi.resetModules()
  installSimulatedGame(window, 'GRIMH')
  const { navigateToClubs } = await import('./clubPaths')
  start()
  act(() => navigateToClubs(router, '5', true))
  expect(at()).toBe('/experience/clubs/5')
  act(() => navigateToClubs(router))
  expect(at()).toBe('/clubs')
})
