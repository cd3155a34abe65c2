import { act, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext, type BlockedUsers } from '@/users/blocked/BlockedUserContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { simulateMapScript } from '../../../../testing/simulateMapScript'
import { simulateViewport } from '../../../../testing/simulateViewport'
import { tap } from '../../../../testing/tap'
import { ReceivedMessage } from '../ReceivedMessage.testing'

// Loads the lazy code in advance, so that the tests don't wait for it.
import './LocationDMShareCard'
import './LocationShareCard'
import '@/location/sharing/LiveLocationCard'
import '@/location/sharing/live-map/ViewChannelLiveLocationsMap'
import '@/location/sharing/live-map/ViewClubLiveLocationsMap'
import '@/map/engine/providers/google/openGoogleMap'
import '@/map/people/PeopleMap'

const bringIntoView = simulateViewport()
afterEach(() => void vi.useRealTimers())

/** Ada reads a message about a shared location. */
function read(
  locationShareSessionId: unknown,
  messageType: 'dm-location-share' | 'location-share' = 'dm-location-share',
  blocks: Partial<BlockedUsers> = {},
) {
  const maps = simulateMapScript()
  const page = renderWithBackend(
    <ToastProvider>
      <BlockedUserContext value={{ isUserBlocked: () => false, hasUserBlockedMe: () => false, ...blocks }}>
        <ReceivedMessage messageType={messageType} metadata={{ locationShareSessionId }} />
      </BlockedUserContext>
    </ToastProvider>,
  )
  return { ...page, maps }
}

it.each([
  ['a conversation', 'dm-location-share', 'on-the-way', ['Greta Novak', 'يارا حداد']],
  ['a group', 'location-share', 'at-the-mill', ['Bruno Okafor']],
] as const)('the card leads to all who share their location with %s', async (_, kind, id, people) => {
  read(id, kind)
  await bringIntoView()
  await tap('View live location')
  for (const name of people) await screen.findByRole('button', { name })
})

it.each([
  ['a conversation', 'dm-location-share', 'on-the-way'],
  ['a group', 'location-share', 'at-the-mill'],
] as const)('finds somebody from %s who has driven on since the map was last open', async (_, kind, id) => {
  const { backend, maps } = read(id, kind)
  await bringIntoView()
  await tap('View live location')
  await waitFor(() => expect(maps).toHaveLength(1))
  await tap('Back')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  const place = { lat: 51.6, lng: -0.2 }
  backend.control.moveShare(id, place)
  await tap('View live location')
  await waitFor(() => expect(maps[1]?.getCenter().toJSON()).toEqual(place))
})

it.each([
  ['has ended', 'at-home-again', 'Sharing ended'],
  ['is gone', 'long-forgotten', 'Sorry, something went wrong.'],
  ['cannot be read', 7, 'Sorry, something went wrong.'],
])('says so when what was shared %s', async (_, id, text) => {
  read(id)
  await bringIntoView()
  await screen.findByText(text)
  expect(screen.queryByText('View live location')).toBeNull()
})

it('tells people who joined later that the location is not for them', async () => {
  const { backend } = read('on-the-way')
  backend.data.locationSharing.find(({ id }) => id === 'on-the-way')!.meantFor = ['greta', 'bruno']
  await bringIntoView()
  await screen.findByText('Not shared with you')
  expect(screen.queryByText('View live location')).toBeNull()
})

it('tells nobody that the person who shares their location has blocked them', async () => {
  read('on-the-way', 'dm-location-share', { hasUserBlockedMe: (id) => id === 'greta' })
  await bringIntoView()
  await screen.findByText('Sharing ended')
})

it('asks every 15 seconds while the card is in view, until the sharing has ended', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { backend } = read('on-the-way')
  const question = 'LocationDMShareCard_Query'
  const after = async (seconds: number) => {
    await act(() => vi.advanceTimersByTimeAsync(1000 * seconds))
    return backend.control.getReceived(question).length
  }
  await bringIntoView()
  await screen.findByText('View live location')
  expect(await after(60)).toBe(0)
  const scroll = async (isInView: boolean) => {
    await bringIntoView(document.body, isInView)
    await after(0.5)
  }
  await scroll(true)
  // The response takes longer than the interval between two requests.
  backend.control.answer(question, { after: 20_000 })
  expect(await after(15)).toBe(1)
  expect(await after(15)).toBe(1)
  await scroll(false)
  expect(await after(60)).toBe(1)
  await scroll(true)
  backend.control.endShare('on-the-way')
  expect(await after(15)).toBe(2)
  await screen.findByText('Sharing ended')
  expect(await after(60)).toBe(2)
})

it('a share is over when its time is up, even if nobody says so', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  const { backend } = read('on-the-way')
  backend.data.locationSharing.find(({ id }) => id === 'on-the-way')!.expiresAt = Date.now() + 90_000
  await bringIntoView()
  await screen.findByText('View live location')
  await act(() => vi.advanceTimersByTimeAsync(120_000))
  await screen.findByText('Sharing ended')
})

it('a map that fails to load says so and can be tried again', async () => {
  const { backend } = read('on-the-way')
  await bringIntoView()
  backend.control.answer('UserChannelLocationsFetcher_Query', { status: 500 })
  await tap('View live location')
  await tap('Retry')
  await screen.findByRole('button', { name: 'Greta Novak' })
})

it.each([
  ['a conversation', 'dm-location-share', 'with-the-umbrellas', 'StopDmLocationSharingSessionMutation'],
  ['a group', 'location-share', 'at-the-mill', 'StopLocationSharingSessionMutation'],
] as const)('people end their own share with %s; when that fails they hear of it', async (...given) => {
  const [, kind, id, mutation] = given
  const { backend } = read(id, kind)
  const share = backend.data.locationSharing.find((share) => share.id === id)!
  share.userId = 'ada'
  await bringIntoView()
  await tap('View live location')
  backend.control.answer(mutation, { status: 500, times: 2 })
  await tap('Stop sharing location')
  await screen.findByText('Sorry, something went wrong.')
  expect(share.isStopped).toBe(false)
  await tap('Stop sharing location')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(share.isStopped).toBe(true)
  await screen.findByText('Sharing ended')
})
