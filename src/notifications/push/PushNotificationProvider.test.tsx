import { act, screen, waitFor } from '@testing-library/react'
import { BrowserRouter } from 'react-router'
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { AppPermissionProvider } from '@/core/device/AppPermissionProvider'
import { PermissionStore } from '@/core/storage/PermissionStore'
import { TimeMs } from '@/core/time/TimeMs'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { InterruptControlProvider } from '@/ui/layers/InterruptControlProvider'
import { OpenFromOutsideProvider } from '@/ui/links/OpenFromOutsideProvider'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { usePushNotifications } from './PushNotificationContext'
import { PushNotificationProvider } from './PushNotificationProvider'
import { PushTokenRegistrationStore } from './PushTokenRegistrationStore'

// Runs before the imports above, whose modules check the platform when they load.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'ios')
})
afterAll(() => phone.remove())

const closeDialog = vi.fn()
const Page = () => (
  <UIDialog isOpen close={closeDialog}>
    {usePushNotifications().hasNotificationPermission ? 'Allowed' : 'Not allowed'}
  </UIDialog>
)

beforeEach(() => {
  vi.clearAllMocks()
  phone.calls.length = 0
  phone.arrange({ permissions: { notifications: 'granted' }, consent: 'granted' })
  PermissionStore.set('notifications', false)
  PushTokenRegistrationStore.clear()
  window.history.replaceState(null, '', '/clubs?page=2')
})

const getCalls = (method: string) =>
  phone.calls.filter((call) => call.method === `QuillmarPushNotifications.${method}`)

async function open(backend = startBackend(), as = 'ada') {
  phone.arrange({ preferences: backend.control.openSession(as, 'phone') })
  const app = renderWithBackend(
    <BrowserRouter useTransitions={false}>
      <InterruptControlProvider>
        <AppPermissionProvider>
          <OpenFromOutsideProvider>
            <PushNotificationProvider userId={as}>
              <Page />
            </PushNotificationProvider>
          </OpenFromOutsideProvider>
        </AppPermissionProvider>
      </InterruptControlProvider>
    </BrowserRouter>,
    backend,
  )
  await waitFor(() =>
    expect(phone.listeners).toContain('LocalNotifications.localNotificationActionPerformed'),
  )
  const getTokens = () => [...backend.data.pushNotifications.tokens.get(as)]
  return { ...app, getTokens }
}

const countRegistrations = ({ control }: ReturnType<typeof startBackend>) =>
  control.getReceived('RegisterFcmTokenMutation').length

it('tells the phone who is signed in and which page is open, and sends its push token to the backend', async () => {
  const { backend, getTokens, unmount } = await open()
  await waitFor(() => expect(getTokens()).toEqual(['push-simulated-phone']))
  expect(getCalls('setCurrentUserId').map(({ options }) => options)).toEqual([{ userId: 'ada' }])
  expect(getCalls('setCurrentRoute').map(({ options }) => options)).toEqual([
    { pathname: '/clubs', search: '?page=2' },
  ])
  // The phone reports a new token twice at the same moment. It is registered only once.
  for (let i = 0; i < 2; i++) phone.emit('QuillmarPushNotifications.registration', { value: 'new' })
  await waitFor(() => expect(PushTokenRegistrationStore.get('ada')?.token).toBe('new'))
  expect(countRegistrations(backend)).toBe(2)
  unmount()
  await waitFor(() => expect(phone.listeners).toEqual([]))
})

it.each([
  [0, '29.9 days ago', 29.9, ''],
  [1, '30 days ago', 30, ''],
  [1, 'in an earlier session, before the clock was set back', -1, '1798781615329'],
])('sends %i requests for a token that was registered %s', async (times, _, days, signedInAt) => {
  const registeredAt = new Date(Date.now() - days * TimeMs.DAY).toISOString()
  PushTokenRegistrationStore.set('ada', { token: 'push-simulated-phone', registeredAt, signedInAt })
  const { backend } = await open()
  await waitFor(() => expect(getCalls('register')).toHaveLength(1))
  // A new token is always registered, and only after the request for the old one, if there was any.
  phone.emit('QuillmarPushNotifications.registration', { value: 'new' })
  await waitFor(() => expect(PushTokenRegistrationStore.get('ada')?.token).toBe('new'))
  expect(countRegistrations(backend)).toBe(times + 1)
})

it('has the phone notify whoever is signed in, even if they come back after somebody else', async () => {
  const backend = startBackend()
  for (const person of ['ada', 'bruno', 'ada']) {
    const { getTokens, unmount } = await open(backend, person)
    await waitFor(() => expect(getTokens()).toEqual(['push-simulated-phone']))
    unmount()
  }
})

it.each([
  ['the person returns', () => phone.arrange({ isActive: true })],
  ['the backend answers again', () => window.dispatchEvent(new Event('online'))],
])('retries a failed registration when %s', async (_, comeBack) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('RegisterFcmTokenMutation', { status: 500 })
  const { getTokens } = await open(backend)
  await waitFor(() => expect(console.error).toHaveBeenCalled())
  // The backend may have the token even though the answer was lost, so a logout has to withdraw it.
  expect(PushTokenRegistrationStore.get('ada')).toEqual({ token: 'push-simulated-phone', registeredAt: '' })
  act(() => void comeBack())
  await waitFor(() => expect(getTokens()).toEqual(['push-simulated-phone']))
})

it('retries a registration that keeps failing once with each return', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('RegisterFcmTokenMutation', { status: 500, times: 3 })
  const { getTokens } = await open(backend)
  for (const tries of [1, 2, 3]) {
    await waitFor(() => expect(console.error).toHaveBeenCalledTimes(2 * tries))
    expect(countRegistrations(backend)).toBe(tries)
    // A phone that wakes up reports its token again, and its network comes back at the same moment.
    phone.emit('QuillmarPushNotifications.registration', { value: 'push-simulated-phone' })
    window.dispatchEvent(new Event('online'))
  }
  await waitFor(() => expect(getTokens()).toEqual(['push-simulated-phone']))
})

it('asks people once, and notices if they have changed their mind in the settings', async () => {
  phone.arrange({ permissions: { notifications: 'prompt' }, consent: 'denied' })
  const { unmount } = await open()
  expect(await screen.findByText('Not allowed')).toBeTruthy()
  await waitFor(() => expect(getCalls('requestPermissions')).toHaveLength(1))
  unmount()

  const { getTokens } = await open()
  expect(await screen.findByText('Not allowed')).toBeTruthy()
  await waitFor(() => expect(phone.listeners).toContain('App.appStateChange'))
  phone.arrange({ permissions: { notifications: 'granted' } })
  act(() => phone.arrange({ isActive: true }))
  expect(await screen.findByText('Allowed')).toBeTruthy()
  await waitFor(() => expect(getTokens()).toEqual(['push-simulated-phone']))

  phone.arrange({ permissions: { notifications: 'denied' } })
  act(() => phone.arrange({ isActive: true }))
  expect(await screen.findByText('Not allowed')).toBeTruthy()
  expect(getCalls('requestPermissions')).toHaveLength(1)
})

it('registers the phone when the person allows notifications', async () => {
  phone.arrange({ permissions: { notifications: 'prompt' } })
  const { getTokens } = await open()
  await waitFor(() => expect(getTokens()).toHaveLength(1))
  expect(screen.getByText('Allowed')).toBeTruthy()
})

it('closes what is open after a tap on a notification, leads to its page and reports the tap', async () => {
  const { backend } = await open()
  const { taps } = backend.data.pushNotifications
  const event = 'QuillmarPushNotifications.pushNotificationActionPerformed'
  const data = { type: 'direct_message', channelId: 'ada-bruno' }
  phone.emit(event, { actionId: 'dismiss', notification: { id: 1, data } })
  expect(window.location.pathname).toBe('/clubs')
  expect(closeDialog).not.toHaveBeenCalled()

  act(() => phone.emit(event, { actionId: 'tap', notification: { id: 1, data } }))
  expect(window.location.pathname).toBe('/messages/channel/ada-bruno')
  expect(closeDialog).toHaveBeenCalled()
  expect(entryPointTracker.getLatestEntryPoint()).toBe('notifications-dm')
  await waitFor(() => expect(taps).toEqual([{ personId: 'ada', notificationType: 'direct_message' }]))
})

it('leads from one of the phone’s own notifications to its page, if it has one', async () => {
  const { backend } = await open()
  const event = 'LocalNotifications.localNotificationActionPerformed'
  const tap = (extra?: object) =>
    act(() => phone.emit(event, { actionId: 'tap', notification: { id: 1, extra } }))
  tap()
  expect(window.location.pathname).toBe('/clubs')
  tap({ type: 'event_soon', quillmarPayload: '/activity-center?action=showMyMeetups' })
  expect(window.location.pathname).toBe('/activity-center')
  expect(backend.data.pushNotifications.taps).toEqual([])
})
