import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  installSimulatedPhone,
  type PhoneArrangement,
} from '@/../backend/simulated/phone/installSimulatedPhone'
import type { Platform } from '@/../backend/simulated/phone/Phone'
import { startBackend } from '@/../testing/startBackend'
import { delay } from '@/core/time/timeout'

const HERE = { latitude: 51.5, longitude: -0.12, accuracy: 9 }

let backend: ReturnType<typeof startBackend>
beforeEach(() => {
  backend = startBackend()
})
afterEach(() => {
  window.simulatedPhone?.remove()
  vi.useRealTimers()
})

const options = {
  backgroundTitle: 'Sharing',
  backgroundMessage: 'Go on',
  onPosition: vi.fn(),
  onFailure: vi.fn(),
}

/** Loads the page on a phone where Ada is signed in. */
async function load(platform: Platform, arrangement: PhoneArrangement = {}) {
  vi.resetModules()
  vi.clearAllMocks()
  const phone = installSimulatedPhone(window, platform, {
    position: HERE,
    preferences: { ...backend.control.openSession('ada', 'phone') },
    ...arrangement,
  })
  return { phone, ...(await import('./phoneUploads')) }
}

it('an Android phone uploads by itself until it is stopped, even if the page is reloaded', async () => {
  vi.useFakeTimers()
  const countUploads = async () => {
    await vi.advanceTimersByTimeAsync(60_000)
    return backend.control.received.splice(0).length
  }
  const first = await load('android')
  expect(await first.startPhoneUploads(options)).toBe(true)
  expect(await first.startPhoneUploads(options)).toBe(true)
  expect(first.phone.state.notifications).toMatchObject([{ title: 'Sharing', body: 'Go on' }])
  expect(first.phone.calls.filter(({ method }) => method.endsWith('startActiveShare'))).toHaveLength(1)
  expect(await countUploads()).toBe(4)
  expect(backend.data.location.get('ada')).toBe('[-0.12, 51.5]')

  const second = await load('android', first.phone.state)
  expect(await countUploads()).toBe(4)
  await second.stopPhoneUploads()
  expect(second.phone.state.notifications).toEqual([])
  expect(await countUploads()).toBe(0)
})

it('an Android phone goes on in a renewed session', async () => {
  const { phone, startPhoneUploads } = await load('android')
  await startPhoneUploads(options)
  const { sessionToken } = backend.control.openSession('ada', 'phone')
  phone.state.preferences.sessionToken = sessionToken
  await startPhoneUploads(options)
  expect(phone.state.backgroundSession?.token).toBe(sessionToken)
})

it('an iPhone reports where it is every five seconds until it is stopped, and only to the latest page', async () => {
  vi.useFakeTimers({ toFake: ['Date'] })
  const first = await load('ios')
  expect(await first.startPhoneUploads(options)).toBe(true)
  await vi.waitFor(() => expect(options.onPosition).toHaveBeenCalledWith(expect.objectContaining(HERE)))

  const second = await load('ios', first.phone.state)
  expect(second.phone.state.backgroundWatchers).toHaveLength(1)
  await second.startPhoneUploads(options)
  await second.startPhoneUploads(options)
  expect(second.phone.state.backgroundWatchers).toHaveLength(1)
  await vi.waitFor(() => expect(options.onPosition).toHaveBeenCalledOnce())
  for (const latitude of [51.6, 51.7, 51.8, 51.9, 52]) {
    vi.setSystemTime(Date.now() + 1000)
    second.phone.arrange({ position: { latitude } })
    await delay(0)
  }
  // Somebody corrects the clock.
  vi.setSystemTime(Date.now() - 60_000)
  second.phone.arrange({ position: { latitude: 52.1 } })
  await delay(0)
  expect(options.onPosition.mock.calls.map(([{ latitude }]) => latitude)).toEqual([HERE.latitude, 52, 52.1])

  const third = await load('ios', second.phone.state)
  await third.stopPhoneUploads()
  expect(third.phone.state.backgroundWatchers).toEqual([])
})

it.each(['ios', 'android'] as const)('an %s phone also stops what is still starting', async (platform) => {
  const { phone, startPhoneUploads, stopPhoneUploads } = await load(platform)
  const start = startPhoneUploads(options)
  await Promise.all([stopPhoneUploads(), stopPhoneUploads()])
  expect(await start).toBe(true)
  expect(phone.state).toMatchObject({ backgroundWatchers: [], isSharingPosition: false })
})

it.each(['ios', 'android'] as const)(
  'an %s phone says so if it may not follow the person',
  async (platform) => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { startPhoneUploads } = await load(platform, { permissions: { geolocation: 'denied' } })
    await startPhoneUploads(options)
    await vi.waitFor(() => expect(options.onFailure).toHaveBeenCalledOnce())
  },
)

it.each<[string, Platform, PhoneArrangement]>([
  ['without a session', 'android', { preferences: {} }],
  ['without its plugin', 'android', { missingPlugins: ['QuillmarBackgroundLocation'] }],
  ['without its plugin', 'ios', { missingPlugins: ['BackgroundGeolocation'] }],
])('%s, an %s phone leaves the uploads to the page', async (_, platform, arrangement) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { startPhoneUploads, stopPhoneUploads } = await load(platform, arrangement)
  expect(await startPhoneUploads(options)).toBe(false)
  await stopPhoneUploads()
})

it('a browser has nothing to start or stop', async () => {
  vi.resetModules()
  const { startPhoneUploads, stopPhoneUploads } = await import('./phoneUploads')
  expect(await startPhoneUploads(options)).toBe(false)
  await stopPhoneUploads()
})
