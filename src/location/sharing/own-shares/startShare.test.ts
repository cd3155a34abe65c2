import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { CreateDmLocationSharingSessionMutation } from '@/chat/conversation/live-location/CreateDmLocationSharingSessionMutation'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { TimeMs } from '@/core/time/TimeMs'
import { startBackend } from '../../../../testing/startBackend'
import { markShareStopped } from './markShareStopped'
import { startShare } from './startShare'

const CREATE_MUTATION = 'CreateDmLocationSharingSessionMutation'

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue())

function open() {
  const backend = startBackend()
  const environment = createGraphQLEnvironment('graphql')
  const start = (channelId: string) =>
    startShare(environment, { userId: 'ada', channelId }, async () => {
      const input = { channelId, latitude: 51.5, longitude: -0.12 }
      const payload = await CreateDmLocationSharingSessionMutation.commit(environment, input)
      return payload!.channel!.activeLocationSharingSessions[0]!.id
    })
  return { backend, environment, start }
}

it('a share that the backend starts only after the app has looked for it ends within a minute', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const { backend, start } = open()
  backend.control.answer(CREATE_MUTATION, { status: 504, times: 2 })
  for (let tries = 0; tries < 2; tries++) await expect(start('ada-bruno')).rejects.toBeTruthy()
  const shares = ['first', 'second'].map((id) => ({
    id,
    userId: 'ada',
    sharedWith: { channelId: 'ada-bruno' },
    expiresAt: Date.now() + TimeMs.HOUR,
    isStopped: false,
  }))
  backend.data.locationSharing.push(...shares)
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await vi.waitFor(() => expect(shares.map(({ isStopped }) => isStopped)).toEqual([true, true]))
})

it('a share that begins only after an earlier one there has been ended ends, too', async () => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  onTestFinished(() => void vi.useRealTimers())
  const { backend, start } = open()
  const begin = (startedAt: number) => {
    const sharedWith = { channelId: 'ada-bruno' }
    const expiresAt = startedAt + TimeMs.HOUR
    const share = { id: `${startedAt}`, userId: 'ada', sharedWith, expiresAt, isStopped: false }
    backend.data.locationSharing.push(share)
    return share
  }
  const earlier = begin(Date.now() - TimeMs.MINUTE)
  backend.control.answer(CREATE_MUTATION, { status: 504 })
  backend.control.answer('findStartedShares_Query', { status: 503, times: 2 })
  await expect(start('ada-bruno')).rejects.toBeTruthy()
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await vi.waitFor(() => expect(earlier.isStopped).toBe(true))
  const late = begin(Date.now())
  await vi.advanceTimersByTimeAsync(TimeMs.MINUTE)
  await vi.waitFor(() => expect(late.isStopped).toBe(true))
})

it('an unanswered start does not hold up another one', async () => {
  const { backend, start } = open()
  const answer = backend.control.hold(CREATE_MUTATION)
  const held = start('ada-bruno')
  await vi.waitFor(() => expect(backend.control.getReceived(CREATE_MUTATION)).toHaveLength(1))
  expect(await start('sunday-walkers')).toBe(backend.data.locationSharing.at(-1)!.id)
  answer()
  await held
})

it('a late response to a start does not bring back a share that has since ended', async () => {
  const { backend, environment, start } = open()
  const answer = backend.control.hold(CREATE_MUTATION, { isDone: true })
  const held = start('ada-bruno')
  const findShare = () =>
    backend.data.locationSharing.find(({ sharedWith }) => Object(sharedWith).channelId === 'ada-bruno')!
  await vi.waitFor(() => expect(findShare()).toBeTruthy())
  markShareStopped(environment, findShare().id)
  answer()
  await held
  expect(environment.getStore().getSource().get(findShare().id)).toMatchObject({ isStopped: true })
})
