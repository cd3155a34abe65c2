import { renderHook } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { installSimulatedGame } from '../../../../backend/simulated/game/installSimulatedGame'
import { decodeActionData } from '../url-actions/actionData'
import { getActivityCenterPath, getChannelMapPath } from './activityCenterPaths'
import {
  getChannelMessagePath,
  getClubChannelInvitePath,
  getClubChannelPath,
  getClubFeedEventDetailsPath,
  getClubFeedEventPath,
  getClubInvitePath,
  getClubPath,
} from './clubPaths'
import { getMapObjectPath } from './mapObjectPaths'
import { getDmChannelMessagePath } from './messagePaths'
import { EXPERIENCE_CLUBS } from './routePatterns'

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
  [getClubPath('5', EXPERIENCE_CLUBS), '/experience/clubs/5'],
  [getClubInvitePath('5', true), '/clubs?hasInvite=true&clubId=5'],
  [getClubInvitePath('', false), '/clubs?hasInvite=false'],
  [getClubChannelInvitePath('5', '9', true), '/clubs/5/9?hasInvite=true'],
  [getClubFeedEventPath('5', '7'), '/clubs/5/feed?eventId=7'],
  [getClubFeedEventDetailsPath('5', '7'), '/clubs/5/feed?eventId=7&showMeetupDetails=true'],
  [getClubFeedEventPath('5', '7', EXPERIENCE_CLUBS), '/experience/clubs/5/feed?eventId=7'],
  [getClubChannelPath('5', '9', EXPERIENCE_CLUBS), '/experience/clubs/5/9'],
  [getChannelMessagePath('5', '9', '1'), '/clubs/5/9?messageId=1'],
  [getDmChannelMessagePath('9', '1'), '/messages/channel/9?messageId=1'],
])('%s leads to %s', (path, expected) => expect(path).toBe(expected))

it.each([
  [getClubPath('5&token=x'), '/clubs?clubId=5%26token%3Dx'],
  [getClubFeedEventPath('../user?a=', '7#'), '/clubs/..%2Fuser%3Fa%3D/feed?eventId=7%23'],
  [
    getActivityCenterPath('7/map', 'a&token=x', 'e30=&b+'),
    '/activity-center/7%2Fmap?action=a%26token=x&actionData=e30=%26b%2B',
  ],
])('lets an id from a link add nothing to the address: %s', (path, expected) => expect(path).toBe(expected))

it('asks the map to select the object that a link leads to', () => {
  const query = new URL(getMapObjectPath('52.3', '4.9', 'a/b', 'MRL'), 'https://app.example').searchParams
  const { actionData, ...rest } = Object.fromEntries(query)
  expect(rest).toEqual({ lat: '52.3', lng: '4.9', mapObjId: 'a/b', action: 'selectMapObject' })
  expect(decodeActionData(actionData!)).toEqual({ game: 'MRL' })
})

it('gives a club its own page in Grimhollow', async () => {
  const getBaseRoute = async () => {
    vi.resetModules()
    const { useClubsPageBaseRoute } = await import('./ClubsPageBaseRouteContext')
    return renderHook(useClubsPageBaseRoute).result.current
  }
  expect(await getBaseRoute()).toBe('/clubs')
  installSimulatedGame(window, 'GRIMH')
  expect(await getBaseRoute()).toBe(EXPERIENCE_CLUBS)
})
