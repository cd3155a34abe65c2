import { act, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it } from 'vitest'
import { encodeActionData } from '@/core/navigation/url-actions/actionData'
import { QATestingStore } from '@/core/storage/QATestingStore'
import { openApp } from '../../../testing/openApp'
import { startBackend } from '../../../testing/startBackend'
import { determineWhetherToDisableToggleForMRL } from '../channels/determineWhetherToDisableToggleForMRL'

afterEach(() => QATestingStore.set('disableTeamUpEligibilityChecks', false))

const createChannel = (game: string, isFirstParty: boolean) => ({ metadata: { game, isFirstParty } })
const OBJECT = '?mapObjId=park-13212-8790-0&z=15&lat=51.48&lng=0.002'
const GET_GAME = 'Download Morletta to use this feature'
const PROFILES = [{ game: 'LMR' }]

it.each([
  [true, createChannel('MRL', true), PROFILES],
  [false, createChannel('MRL', true), [...PROFILES, { game: 'MRL' }]],
  [false, createChannel('MRL', false), PROFILES],
  [false, createChannel('GRIMH', true), PROFILES],
  [false, { metadata: null }, []],
])('says %s to whether the map of %j is closed to somebody who plays %j', (isClosed, channel, profiles) => {
  expect(determineWhetherToDisableToggleForMRL(channel, profiles)).toBe(isClosed)
  QATestingStore.set('disableTeamUpEligibilityChecks', true)
  expect(determineWhetherToDisableToggleForMRL(channel, profiles)).toBe(false)
})

it('shows people the list instead of Morletta’s map until they play it, and then what the link asked for', async () => {
  const backend = startBackend()
  const ada = backend.data.gameProfiles.get('ada')
  const profiles = ada.gameProfiles
  ada.gameProfiles = []
  const { user } = await openApp(`/activity-center/morletta/map${OBJECT}&action=selectMapObject`, { backend })
  await waitFor(() => expect(window.location.pathname).toBe('/activity-center'))
  const toggle = await screen.findByRole('button', { name: 'Map' })
  await screen.findByText(GET_GAME)

  await user.click(screen.getByRole('link', { name: /^Groups/ }))
  ada.gameProfiles = profiles
  await user.click(screen.getByRole('button', { name: /Go to list/ }))
  await waitFor(() => expect(toggle.getAttribute('aria-disabled')).toBe('false'))
  await user.click(toggle)
  expect(window.location.pathname + window.location.search).toBe(`/activity-center/morletta/map${OBJECT}`)
})

it('says why a link to a place leads only to the list', async () => {
  const backend = startBackend()
  backend.data.gameProfiles.get('ada').gameProfiles = []
  await openApp('/map?lat=52.37&lng=4.9&action=routeToMapLocation', { backend })
  await screen.findByText(GET_GAME)
})

it('opens the meetup of a link over the list if the map is closed', async () => {
  const backend = startBackend()
  backend.data.gameProfiles.get('ada').gameProfiles = []
  await openApp('/map?mapObjId=made-harbour-walk&lat=52.37&lng=4.9&action=selectMapObject', { backend })
  await screen.findByRole('dialog', { name: 'Harbour walk' })
  expect(window.location.pathname).toBe('/activity-center')
})

it('opens the map of another game if a link leads there', async () => {
  const backend = startBackend()
  backend.data.gameProfiles.get('ada').gameProfiles = []
  const data = encodeActionData({ game: 'OBRINTH' })
  await openApp(`/map${OBJECT}&action=selectMapObject&actionData=${data}`, { backend })
  await waitFor(() => expect(window.location.pathname).toBe('/activity-center/obrinth/map'))
  await waitFor(() => expect(window.location.search).toContain('mapObjId=park-13212-8790-0'))
  // A step back leads to where the link was.
  expect(window.history.state.idx).toBe(0)
})

it('keeps people on the list who tap “Map”, but opens the map of another game at its address', async () => {
  const backend = startBackend()
  backend.data.gameProfiles.get('ada').gameProfiles = []
  const { user } = await openApp('/activity-center/morletta', { backend })
  await user.click(await screen.findByRole('button', { name: 'Map' }))
  await screen.findByText(GET_GAME)
  expect(window.location.pathname).toBe('/activity-center/morletta')
  act(() => {
    window.history.pushState(null, '', '/activity-center/obrinth/map')
    window.dispatchEvent(new PopStateEvent('popstate'))
  })
  await screen.findByRole('button', { name: 'List' })
  expect(window.location.pathname).toBe('/activity-center/obrinth/map')
})
