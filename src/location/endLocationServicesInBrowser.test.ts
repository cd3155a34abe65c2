import { expect, it, vi } from 'vitest'
import { CreateDmLocationSharingSessionMutation } from '@/chat/conversation/live-location/CreateDmLocationSharingSessionMutation'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { lastPerson } from '@/core/session/lastPerson'
import { goOffline } from '../../testing/goOffline'
import { startBackend } from '../../testing/startBackend'
import { endLocationServices } from './endLocationServices'
import { checkShares } from './sharing/own-shares/checkShares'
import { addOwnShare } from './sharing/own-shares/ownShares'
import { startShare } from './sharing/own-shares/startShare'

it('once people sign out, nobody sees where they are, even if the backend fails once', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  const [share] = backend.data.locationSharing
  Object.assign(share!, { userId: 'ada', isStopped: false })
  addOwnShare({ id: share!.id, userId: 'ada' })
  backend.control.answer('StopDmLocationSharingSessionMutation', { status: 503 })
  await endLocationServices(createGraphQLEnvironment('graphql'))
  expect(share!.isStopped).toBe(true)
})

it('the share of somebody who signed out without a network ends when they come back', async () => {
  const backend = startBackend()
  lastPerson.remember('ada')
  const [share] = backend.data.locationSharing
  Object.assign(share!, { userId: 'ada', isStopped: false })
  addOwnShare({ id: share!.id, userId: 'ada' })
  vi.spyOn(console, 'error').mockReturnValue()
  const goOnline = goOffline()
  await endLocationServices(createGraphQLEnvironment('graphql'))
  goOnline()
  await checkShares(createGraphQLEnvironment('graphql'), 'ada')
  await vi.waitFor(() => expect(share!.isStopped).toBe(true))
})

it('a share that is just starting ends when its owner signs out', async () => {
  const backend = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  lastPerson.remember('ada')
  const mutation = 'CreateDmLocationSharingSessionMutation'
  const answer = backend.control.hold(mutation, { isDone: true })
  const create = async () => {
    const input = { channelId: 'ada-bruno', latitude: 51.5, longitude: -0.12 }
    const payload = await CreateDmLocationSharingSessionMutation.commit(environment, input)
    return payload?.channel?.activeLocationSharingSessions[0]?.id
  }
  const start = startShare(environment, { userId: 'ada', channelId: 'ada-bruno' }, create)
  await vi.waitFor(() => expect(backend.control.getReceived(mutation)).toHaveLength(1))
  await endLocationServices(environment)
  expect(backend.data.locationSharing.at(-1)).toMatchObject({
    sharedWith: { channelId: 'ada-bruno' },
    isStopped: true,
  })
  answer()
  await start
})
