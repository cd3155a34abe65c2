import { afterAll, afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { resumeLastRequests } from '@/core/graphql/lastRequests'
import { storedSession } from '@/core/session/storedSession'
import { goOffline } from '../../testing/goOffline'
import { startBackend } from '../../testing/startBackend'
import { meetupReminders } from './background/meetupReminders'
import { endLocationServices } from './endLocationServices'
import { checkShares } from './sharing/own-shares/checkShares'
import { addOwnShare } from './sharing/own-shares/ownShares'
import { UserLocationStore } from './sharing/own-shares/UserLocationStore'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const MUTATION = 'StopDmLocationSharingSessionMutation'

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  phone.calls.length = 0
})
afterEach(() => {
  phone.answer('QuillmarBackgroundLocation.stopListener')
  vi.useRealTimers()
})

/** Ada shares her location with two conversations. */
async function share() {
  const backend = startBackend()
  await storedSession.save('', backend.control.openSession('ada', 'phone').sessionToken, 'google')
  const [first, second] = backend.data.locationSharing
  for (const session of [first!, second!]) {
    Object.assign(session, { userId: 'ada', isStopped: false })
    addOwnShare({ id: session.id, userId: 'ada' })
  }
  return { backend, getEnded: () => [first!.isStopped, second!.isStopped] }
}
const end = () => endLocationServices(createGraphQLEnvironment('graphql'))
const calls = () => phone.calls.map(({ method }) => method)

it('once people sign out, nobody sees where they are and their phone watches nothing, even if it fails to stop listening', async () => {
  const { backend, getEnded } = await share()
  phone.answer('QuillmarBackgroundLocation.stopListener', { error: 'No' })
  await end()
  expect(getEnded()).toEqual([true, true])
  expect(UserLocationStore.get('shares')).toEqual([])
  expect(calls()).toContain('QuillmarBackgroundLocation.removeAllGeofences')
  await end()
  expect(backend.control.getReceived(MUTATION)).toHaveLength(2)
})

it('somebody who signs in again is reminded of their meetups once more, even if they allow it only later', async () => {
  await share()
  const setUp = (isReturn: boolean) =>
    meetupReminders.setUp(createGraphQLEnvironment('graphql'), (key) => key, isReturn)
  await setUp(false)
  const { geofences } = phone.state
  expect(geofences).not.toEqual([])
  await end()
  expect(phone.state.geofences).toEqual([])
  await setUp(true)
  expect(phone.state.geofences).toHaveLength(geofences.length)
})

it('the shares of people who sign out without a network end as soon as there is one', async () => {
  const { getEnded } = await share()
  resumeLastRequests()
  const goOnline = goOffline()
  await end()
  await storedSession.clear()
  expect(getEnded()).toEqual([false, false])
  goOnline()
  await vi.waitFor(() => expect(getEnded()).toEqual([true, true]))
})

it('the shares of people whose session the backend has ended stop when they sign in again', async () => {
  const { backend, getEnded } = await share()
  const { sessionToken } = await storedSession.read()
  await storedSession.removeTokens(sessionToken)
  await end()
  expect(getEnded()).toEqual([false, false])
  await storedSession.save('', backend.control.openSession('ada', 'phone').sessionToken, 'google')
  await checkShares(createGraphQLEnvironment('graphql'), 'ada')
  await vi.waitFor(() => expect(getEnded()).toEqual([true, true]))
})

it('sends nothing to the backend without a session, and otherwise waits two seconds for it at most', async () => {
  const { backend } = await share()
  await storedSession.clear()
  await end()
  expect(backend.control.received).toEqual([])

  const { backend: silent } = await share()
  silent.control.answer(MUTATION, { never: true, times: 2 })
  vi.useFakeTimers()
  const onEnd = vi.fn()
  void end().then(onEnd)
  await vi.advanceTimersByTimeAsync(1900)
  expect(onEnd).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(100)
  expect(onEnd).toHaveBeenCalled()
})
