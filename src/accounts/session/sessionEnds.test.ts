import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { createMarkdownMessage } from '@/chat/core/message/chatMessageBuilders'
import { reportPresence } from '@/chat/core/presence/reportPresence'
import { getSendQueue } from '@/chat/core/sending/SendQueue'
import { UnsentMessageStore } from '@/chat/core/sending/UnsentMessageStore'
import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import { resumeLastRequests } from '@/core/graphql/lastRequests'
import { storedSession } from '@/core/session/storedSession'
import { DraftStore } from '@/core/storage/DraftStore'
import { LocationStore } from '@/core/storage/LocationStore'
import { TextChannelStore } from '@/core/storage/TextChannelStore'
import { delay } from '@/core/time/timeout'
import { PushTokenRegistrationStore } from '@/notifications/push/PushTokenRegistrationStore'
import { registerToken } from '@/notifications/push/pushRegistration'
import { goOffline } from '../../../testing/goOffline'
import { startBackend } from '../../../testing/startBackend'
import { endSession, identifyPerson, prepareAccountSwitch } from './sessionEnds'

// Runs before the imports above, whose modules check the platform when they load.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const ADA = { id: 'ada', username: 'Ada' }

beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue()
  PushTokenRegistrationStore.clear()
})

/** Signs somebody in on this phone, and registers it for their notifications. */
async function enter(backend: ReturnType<typeof startBackend>, person: string) {
  await storedSession.save('', backend.control.openSession(person, 'phone').sessionToken, 'google')
  identifyPerson(person)
  const environment = createGraphQLEnvironment('graphql')
  await registerToken(environment, person, 'token')
  return environment
}

it.each([
  ['logs out, whoever comes next', 'logout', 'ada', false, false],
  ['is signed out by the backend and comes back', 'refusal', 'ada', true, true],
  ['is signed out by the backend, and Bruno signs in and out', 'refusal', 'bruno', true, false],
] as const)('somebody %s', async (_, end, next, hasWritings, hasTraces) => {
  const backend = startBackend()
  const environment = await enter(backend, 'ada')
  DraftStore.keep('ada ada-bruno', 'Half a sent')
  UnsentMessageStore.keep('ada-bruno', createMarkdownMessage('Wait for me', ADA, { markdown: 'Wait for me' }))
  const home = { timestamp: 1, coords: { latitude: 51.4836, longitude: -0.0064 } }
  LocationStore.set('location', home)
  TextChannelStore.add('raids')
  phone.arrange({ notifications: [{ id: 1, title: 'Bruno', data: {} }] })
  phone.calls.length = 0
  await endSession(environment, end)
  await enter(backend, next)
  expect(LocationStore.getLocation()).toEqual(hasTraces ? home : expect.not.objectContaining(home))
  await vi.waitFor(() => {
    expect(TextChannelStore.contains('raids')).toBe(hasTraces)
    expect(phone.state.notifications).toHaveLength(hasTraces ? 1 : 0)
    const badges = phone.calls.filter(({ method }) => method === 'QuillmarPushNotifications.setBadgeCount')
    expect(badges.map(({ options }) => options)).toEqual(hasTraces ? [] : [{ count: 0 }])
  })
  if (next === 'bruno') await endSession(createGraphQLEnvironment('graphql'), 'logout')
  const writings = [DraftStore.get('ada ada-bruno'), ...UnsentMessageStore.find('ada-bruno', 'ada')]
  expect(writings).toEqual(hasWritings ? ['Half a sent', expect.anything()] : [undefined])
  DraftStore.clear()
  UnsentMessageStore.clear()
})

it('notifies somebody again who signs in after the backend has ended their session', async () => {
  const backend = startBackend()
  const environment = await enter(backend, 'ada')
  const tokens = backend.data.pushNotifications.tokens.get('ada')
  tokens.clear()
  await endSession(environment, 'refusal')
  await enter(backend, 'ada')
  expect([...tokens]).toEqual(['token'])
})

it('registers the phone only once while the session is renewed each day', async () => {
  const backend = startBackend()
  const environment = await enter(backend, 'ada')
  const { sessionToken } = await storedSession.read()
  const renewed = backend.control.openSession('ada', 'phone')
  await storedSession.replace(sessionToken, '', renewed.sessionToken, 'google')
  await registerToken(environment, 'ada', 'token')
  expect(backend.control.getReceived('RegisterFcmTokenMutation')).toHaveLength(1)
})

it('lets a message arrive that somebody has sent just before they log out', async () => {
  const environment = await enter(startBackend(), 'ada')
  const send = vi.fn(async () => {
    await delay(100)
    return (await storedSession.read()).sessionToken
  })
  void getSendQueue(environment).add({ send })
  await endSession(environment, 'logout')
  await expect(send.mock.results[0]!.value).resolves.not.toBe('')
})

it('lets other phones ring for the conversation that somebody had open when they switched accounts', async () => {
  const backend = startBackend()
  const environment = await enter(backend, 'ada')
  await reportPresence(environment, 'ada-bruno')
  const ada = backend.data.chat.byPerson.get('ada')
  expect(ada.presentInId).toBe('ada-bruno')
  await prepareAccountSwitch(environment)
  expect(ada.presentInId).toBe(null)
})

it.each([
  ['Lena signs in: the phone stops notifying Bruno once there is a network', 'lena', []],
  ['Bruno himself signs in again: the phone still notifies him', 'bruno', ['token']],
])('after a logout without a network, %s', async (_, next, tokens) => {
  const backend = startBackend()
  const getTokens = () => [...backend.data.pushNotifications.tokens.get('bruno')]
  const environment = await enter(backend, 'bruno')
  const { sessionToken } = await storedSession.read()
  const goOnline = goOffline()
  await endSession(environment, 'logout')
  expect(getTokens()).toEqual(['token'])

  goOnline()
  await enter(backend, next)
  resumeLastRequests()
  await vi.waitFor(() => expect(JSON.stringify(phone.state.preferences)).not.toContain(sessionToken))
  expect(getTokens()).toEqual(tokens)
})

it.each([
  { errors: [{ message: 'pq: deadlock detected' }] },
  { status: 500, body: { errors: [] } },
  { status: 403, body: '<title>Blocked by the school</title>' },
])('after a logout whose last request is answered by %j, the phone soon stops notifying', async (stumble) => {
  const backend = startBackend()
  const environment = await enter(backend, 'bruno')
  const tokens = backend.data.pushNotifications.tokens.get('bruno')
  resumeLastRequests()
  backend.control.answer('UnregisterFcmTokenMutation', stumble)
  await endSession(environment, 'logout')
  expect([...tokens]).toEqual(['token'])
  window.dispatchEvent(new Event('online'))
  await vi.waitFor(() => expect([...tokens]).toEqual([]))
})

it('does not notify somebody who signed in and out again while their last logout was being sent', async () => {
  const backend = startBackend()
  const environment = await enter(backend, 'bruno')
  const goOnline = goOffline()
  await endSession(environment, 'logout')
  const release = backend.control.hold('UnregisterFcmTokenMutation')
  goOnline()
  resumeLastRequests()
  await vi.waitFor(() => expect(backend.control.getReceived('UnregisterFcmTokenMutation')).toHaveLength(1))
  const entry = enter(backend, 'bruno')
  await vi.waitFor(async () => expect((await storedSession.read()).sessionToken).not.toBe(''))
  const end = endSession(createGraphQLEnvironment('graphql'), 'logout')
  release()
  await Promise.all([entry, end])
  await vi.waitFor(() => expect([...backend.data.pushNotifications.tokens.get('bruno')]).toEqual([]))
  expect(PushTokenRegistrationStore.get('bruno')).toBeUndefined()
})

it('registers the phone again at the next sign-in of somebody who logged out before it was registered', async () => {
  const backend = startBackend()
  const register = 'RegisterFcmTokenMutation'
  const release = backend.control.hold(register)
  const entry = enter(backend, 'bruno')
  await vi.waitFor(() => expect(backend.control.getReceived(register)).toHaveLength(1))
  await endSession(createGraphQLEnvironment('graphql'), 'logout')
  release()
  await entry
  await enter(backend, 'bruno')
  expect(backend.control.getReceived(register)).toHaveLength(2)
})
