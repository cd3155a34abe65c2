import { act, screen, waitFor } from '@testing-library/react'
import { MemoryRouter } from 'react-router'
import { beforeEach, expect, it, vi } from 'vitest'
import { sendMutation } from '@/../backend/graphql/sendMutation'
import { renderWithBackend } from '@/../testing/renderWithBackend'
import { simulateMapScript } from '@/../testing/simulateMapScript'
import { startBackend } from '@/../testing/startBackend'
import { untilSubscribed } from '@/../testing/untilSubscribed'
import DmChannelFetcher from '@/chat/conversation/DmChannelFetcher'
import { CreateDmLocationSharingSessionMutation } from '@/chat/conversation/live-location/CreateDmLocationSharingSessionMutation'
import { ConversationListener } from '@/chat/list/ConversationListener'
import { FeatureFlagContext } from '@/core/flags/FeatureFlagContext'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { lastPerson } from '@/core/session/lastPerson'
import { TimeMs } from '@/core/time/TimeMs'
import { endSharesWith } from './endSharesWith'
import { addOwnShare, removeOwnShares } from './ownShares'
import { ShareEndListener } from './ShareEndListener'
import { startShare } from './startShare'
import { stopShare } from './stopShare'
import { UnconfirmedShareStore } from './UnconfirmedShareStore'
import { UserLocationStore } from './UserLocationStore'

const [SHARE, SHARING] = ['Share your live location', "You're sharing your live location"]

beforeEach(() => {
  vi.spyOn(console, 'info').mockReturnValue()
  removeOwnShares()
})

const begin = (id: string, userId = 'ada') => addOwnShare({ id, userId })
const getOwn = () => UserLocationStore.get('shares')!.map(({ id }) => id)

it('a share that begins or ends on one device does so at once on the others', async () => {
  const maps = simulateMapScript()
  const { backend, user } = renderWithBackend(
    <MemoryRouter>
      <FeatureFlagContext value={{ hasFeatureFlag: () => true }}>
        <ConnectedToGateway>
          <ConversationListener />
          <ShareEndListener userId="ada" />
          <DmChannelFetcher channelId="ada-bruno" close={() => {}} />
        </ConnectedToGateway>
      </FeatureFlagContext>
    </MemoryRouter>,
  )
  await screen.findByRole('button', { name: SHARE })
  await untilSubscribed(backend)
  const input = { channelId: 'ada-bruno', location: '[-0.12, 51.5]' }
  await sendMutation(backend, 'ada', 'createDmLocationSharingSession', input)
  await user.click(await screen.findByRole('button', { name: SHARING }))
  await waitFor(() => expect(maps[0]?.getCenter().toJSON()).toEqual({ lat: 51.5, lng: -0.12 }))
  await user.click(screen.getByRole('button', { name: 'Back' }))

  const { id } = backend.data.locationSharing.at(-1)!
  begin(id)
  begin('another')
  await sendMutation(backend, 'ada', 'stopDmLocationSharingSession', { sessionId: id })
  await screen.findByRole('button', { name: SHARE })
  expect(getOwn()).toEqual(['another'])
})

it('a device that was away when its share ended finds out, and does not continue another person’s share', async () => {
  const backend = startBackend()
  const [past, running] = backend.data.locationSharing
  past!.isStopped = true
  // The first one was deleted with its meetup.
  backend.control.answer('isShareOver_Query', { errors: [{ message: 'row not found' }] })
  for (const id of ['deleted', past!.id, running!.id]) begin(id)
  begin('left-behind', 'bruno')
  renderWithBackend(
    <ConnectedToGateway>
      <ShareEndListener userId="ada" />
    </ConnectedToGateway>,
    backend,
  )
  await vi.waitFor(() => expect(getOwn()).toEqual([running!.id]))
  await untilSubscribed(backend)

  running!.isStopped = true
  backend.control.disturbConnections({ close: true })
  await vi.waitFor(() => expect(getOwn()).toEqual([]), { timeout: 8000 })
})

it.each([
  ['ends when the app opens again', 0, false, true],
  ['ends and is forgotten, even if the clock is a little fast', -20 * TimeMs.SECOND, false, true],
  ['is left alone if another device has started it since', 5 * TimeMs.MINUTE, false, false],
  ['is left alone if another tab knows about it by now', 0, true, false],
])('a share whose start was never answered %s', async (_, laterMs, isKnown, ends) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  for (const name of ['CreateDmLocationSharingSessionMutation', 'findStartedShares_Query'])
    backend.control.answer(name, { isDone: true, status: 504, times: 2 })
  const place = { channelId: 'ada-bruno' }
  const create = async () => {
    const input = { ...place, latitude: 51.5, longitude: -0.12 }
    await CreateDmLocationSharingSessionMutation.commit(environment, input)
    return undefined
  }
  await expect(startShare(environment, { ...place, userId: 'ada' }, create)).rejects.toBeTruthy()
  const share = backend.data.locationSharing.at(-1)!
  expect(share).toMatchObject({ sharedWith: place, isStopped: false })
  share.expiresAt += laterMs
  if (isKnown) begin(share.id)
  renderWithBackend(<ShareEndListener userId="ada" />, backend)
  await vi.waitFor(() => expect(UnconfirmedShareStore.getStore()).toEqual({}))
  expect(share.isStopped).toBe(ends)
})

it('a share that somebody had asked to end before the app closed ends when it opens again', async () => {
  const backend = startBackend()
  const share = backend.data.locationSharing.find(({ userId }) => userId === 'ada')!
  begin(share.id)
  lastPerson.remember('ada')
  void stopShare(createGraphQLEnvironment('graphql'), share.id, () => new Promise(() => {}))
  renderWithBackend(<ShareEndListener userId="ada" />, backend)
  await vi.waitFor(() => expect(getOwn()).toEqual([]))
  expect(share.isStopped).toBe(true)
})

it('a share with an archived conversation ends later if the backend could not be reached', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  lastPerson.remember('ada')
  const input = { channelId: 'ada-bruno', location: '[-0.12, 51.5]' }
  await sendMutation(backend, 'ada', 'createDmLocationSharingSession', input)
  const share = backend.data.locationSharing.at(-1)!
  begin(share.id)
  backend.control.answer('findStartedShares_Query', { status: 504, times: 2 })
  await endSharesWith(createGraphQLEnvironment('graphql'), 'ada-bruno')
  expect(share.isStopped).toBe(false)
  renderWithBackend(<ShareEndListener userId="ada" />, backend)
  await vi.waitFor(() => expect(share.isStopped).toBe(true))
  await vi.waitFor(() => expect([getOwn(), UnconfirmedShareStore.getStore()]).toEqual([[], {}]))
})

it('when somebody comes back to the app, ends the shares that were stopped elsewhere', async () => {
  const backend = startBackend()
  const [share, other] = backend.data.locationSharing
  for (const { id } of [share!, other!]) begin(id)
  renderWithBackend(<ShareEndListener userId="ada" />, backend)
  await vi.waitFor(() => expect(backend.control.getReceived('isShareOver_Query')).toHaveLength(2))
  const setHidden = (hidden: boolean) => {
    vi.spyOn(document, 'hidden', 'get').mockReturnValue(hidden)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  await act(async () => setHidden(true))
  share!.isStopped = true
  await act(async () => setHidden(false))
  await vi.waitFor(() => expect(getOwn()).toEqual([other!.id]), { timeout: 8000 })
})
