import { Camera } from '@capacitor/camera'
import { act } from '@testing-library/react'
import { afterAll, beforeEach, expect, it, vi } from 'vitest'
import { setSharedImage } from '@/core/device/sharedImage'
import { PendingRouteStore } from '@/core/storage/PendingRouteStore'
import { TimeMs } from '@/core/time/TimeMs'
import { delay } from '@/core/time/timeout'
import { choosePhoto } from '@/ui/uploads/choosePhoto'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { AppUpdateStore } from './AppUpdateStore'
import AutoUpdater from './AutoUpdater'

// Hoisted, since the modules above check where they run as soon as they are loaded.
const phone = await vi.hoisted(async () => {
  const { installSimulatedPhone } = await import('../../../backend/simulated/phone/installSimulatedPhone')
  return installSimulatedPhone(window, 'android')
})
afterAll(() => phone.remove())

const createBundle = (version: string) => ({
  id: `id of ${version}`,
  version,
  status: 'pending' as const,
  downloaded: '',
  checksum: '',
})

beforeEach(() => {
  vi.useFakeTimers({ shouldAdvanceTime: true })
  AppUpdateStore.clearScheduledBundle()
  setSharedImage('')
  phone.arrange({ bundles: [], connectionType: 'wifi' })
  return () => vi.useRealTimers()
})

const getVersions = () => phone.state.bundles.map(({ version }) => version)
const getScheduledVersion = () => AppUpdateStore.get('nextScheduledBundleToApply')?.version

/** Lets time pass until the app looks for an update, and waits until it has also deleted unused bundles. */
async function checkAfter(milliseconds: number) {
  phone.arrange({ bundles: [...phone.state.bundles, createBundle('unused')] })
  await act(() => vi.advanceTimersByTimeAsync(milliseconds))
  await vi.waitFor(() => expect(getVersions()).not.toContain('unused'))
}

async function open(offer: string) {
  const backend = startBackend()
  backend.control.offerUpdate(offer)
  renderWithBackend(<AutoUpdater />, backend)
  await checkAfter(5 * TimeMs.SECOND)
  return { backend, getQuestions: () => backend.control.getReceived('checkForUpdates_Query') }
}

it('downloads an update once, on Wi-Fi, and keeps it for the next start', async () => {
  phone.arrange({ connectionType: 'cellular' })
  const { getQuestions } = await open('2099.1.0')
  expect([getQuestions(), getVersions()]).toEqual([[], []])

  phone.arrange({ connectionType: 'wifi' })
  await checkAfter(20 * TimeMs.MINUTE)
  expect(getQuestions().map(({ variables }) => variables)).toEqual([
    { input: { appVersion: '', jsVersion: '2026.42.1', platform: 'android' } },
  ])
  const [bundle] = phone.state.bundles
  expect(getScheduledVersion()).toBe('2099.1.0')

  await checkAfter(20 * TimeMs.MINUTE)
  phone.arrange({ connectionType: 'cellular' })
  await checkAfter(20 * TimeMs.MINUTE)
  expect(phone.state.bundles).toEqual([bundle])
  expect(getScheduledVersion()).toBe('2099.1.0')
})

it('downloads an update even if the backend gives nothing but its version and address', async () => {
  const backend = startBackend()
  backend.control.offerUpdate('2099.1.0')
  const bundle = { version: '2099.1.0', url: 'https://bundles.quillmar.example/bundles/2099.1.0.zip' }
  backend.control.answer('checkForUpdates_Query', {
    body: { data: { appUpdate: { isUpToDate: false, bundle } } },
  })
  renderWithBackend(<AutoUpdater />, backend)
  await checkAfter(5 * TimeMs.SECOND)
  expect(getScheduledVersion()).toBe('2099.1.0')
})

it('does not restart a slow download at the next check', async () => {
  phone.answer('CapacitorUpdater.download', { after: 30 * TimeMs.MINUTE })
  phone.calls.length = 0
  const backend = startBackend()
  backend.control.offerUpdate('2099.1.0')
  renderWithBackend(<AutoUpdater />, backend)
  const getDownloads = () => phone.calls.filter(({ method }) => method === 'CapacitorUpdater.download')
  await act(() => vi.advanceTimersByTimeAsync(5 * TimeMs.SECOND))
  await vi.waitFor(() => expect(getDownloads()).toHaveLength(1))
  await act(() => vi.advanceTimersByTimeAsync(25 * TimeMs.MINUTE))
  phone.answer('CapacitorUpdater.download')
  await checkAfter(20 * TimeMs.MINUTE)
  expect(getDownloads()).toHaveLength(1)
  expect(getScheduledVersion()).toBe('2099.1.0')
})

it('does not download an update that it already has', async () => {
  phone.arrange({ bundles: [createBundle('2099.1.0')] })
  await open('2099.1.0')
  expect(phone.state.bundles).toEqual([createBundle('2099.1.0')])
  expect(getScheduledVersion()).toBe('2099.1.0')
})

function returnAfterAnHour() {
  phone.arrange({ isActive: false })
  vi.setSystemTime(Date.now() + TimeMs.HOUR)
  phone.arrange({ isActive: true })
}

it.each([
  ['at the next check', () => checkAfter(20 * TimeMs.MINUTE)],
  ['when somebody returns', returnAfterAnHour],
])('forgets an update that has been withdrawn since its download %s', async (_, pass) => {
  const { backend } = await open('2099.1.0')
  expect(getScheduledVersion()).toBe('2099.1.0')
  backend.control.offerUpdate(null)
  await pass()
  await vi.waitFor(() => expect(getScheduledVersion()).toBeUndefined())
  expect(phone.state.currentBundle).toBe('builtin')
})

it('covers the page as soon as somebody returns, so that they begin nothing that the restart would interrupt', async () => {
  const { backend } = await open('2099.1.0')
  const release = backend.control.hold('checkForUpdates_Query')
  phone.calls.length = 0
  const getLastCall = () => phone.calls.findLast(({ method }) => method.startsWith('SplashScreen'))?.method
  returnAfterAnHour()
  await vi.waitFor(() => expect(getLastCall()).toBe('SplashScreen.show'))
  backend.control.offerUpdate(null)
  release()
  await vi.waitFor(() => expect(getLastCall()).toBe('SplashScreen.hide'))
})

it('uncovers the page only once it is covered, since iPhones would otherwise keep it covered', async () => {
  const { backend } = await open('2099.1.0')
  backend.control.offerUpdate(null)
  phone.answer('SplashScreen.show', { after: TimeMs.SECOND })
  phone.calls.length = 0
  const getCalls = () => phone.calls.map(({ method }) => method).filter((method) => /Splash/.test(method))
  returnAfterAnHour()
  await vi.waitFor(() => expect(getScheduledVersion()).toBeUndefined())
  await act(() => vi.advanceTimersByTimeAsync(100))
  expect(getCalls()).toEqual(['SplashScreen.show'])
  await act(() => vi.advanceTimersByTimeAsync(TimeMs.SECOND))
  expect(getCalls()).toEqual(['SplashScreen.show', 'SplashScreen.hide'])
  phone.answer('SplashScreen.show')
})

it('does not try an update again that failed to start, but does try a later one', async () => {
  phone.arrange({ failedBundle: createBundle('2099.1.0') })
  const { backend } = await open('2099.1.0')
  await checkAfter(20 * TimeMs.MINUTE)
  expect([getVersions(), getScheduledVersion()]).toEqual([[], undefined])

  backend.control.offerUpdate('2099.2.0')
  await checkAfter(20 * TimeMs.MINUTE)
  expect([getVersions(), getScheduledVersion()]).toEqual([['2099.2.0'], '2099.2.0'])
})

it('does not keep a download that does not match its checksum', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer('/bundles/2099.1.0.zip', { body: 'Something else' })
  backend.control.offerUpdate('2099.1.0')
  renderWithBackend(<AutoUpdater />, backend)
  await checkAfter(5 * TimeMs.SECOND)
  expect([getVersions(), getScheduledVersion()]).toEqual([[], undefined])
})

async function takePhotoForAnHour() {
  phone.answer('Camera.getPhoto', {
    data: { dataUrl: 'data:image/jpeg;base64,', format: 'jpeg' },
    after: 100,
  })
  const photo = choosePhoto()
  phone.arrange({ isActive: false })
  vi.setSystemTime(Date.now() + TimeMs.HOUR)
  phone.arrange({ isActive: true })
  expect(await photo).toBeDefined()
}

function sharePictureAfterAnHour() {
  setSharedImage('data:image/png;base64,')
  returnAfterAnHour()
}

it.each([
  ['answers a question of the system', () => Camera.requestPermissions({ permissions: ['camera'] })],
  ['takes a photo in another app', takePhotoForAnHour],
  ['shares a picture from another app', sharePictureAfterAnHour],
])('does not restart the app for an update while somebody %s', async (_, act) => {
  vi.useFakeTimers({ toFake: ['Date'] })
  vi.spyOn(window.location, 'reload').mockReturnValue()
  renderWithBackend(<AutoUpdater />)
  await vi.waitFor(() => expect(phone.listeners).toEqual(['App.appStateChange']))
  phone.arrange({ isActive: false })
  phone.arrange({ isActive: true })
  vi.setSystemTime(Date.now() + TimeMs.HOUR)
  const bundle = createBundle('2099.1.0')
  phone.arrange({ bundles: [bundle] })
  AppUpdateStore.scheduleBundleForNextStart(bundle)
  await act()
  // By then, a switch would have begun.
  await delay(300)
  expect(AppUpdateStore.getScheduledBundleId()).toBe(bundle.id)
})

it.each([
  ['stays as it is after less than ten minutes', 10 * TimeMs.MINUTE - 1, true, false],
  ['stays as it is while the backend is out of reach', TimeMs.HOUR, false, false],
  ['restarts at the same page after ten minutes', 10 * TimeMs.MINUTE, true, true],
])('an app with a new update %s', async (_, absence, isInReach, isApplied) => {
  window.history.replaceState(null, '', '/clubs?clubId=5')
  vi.useFakeTimers({ toFake: ['Date'] })
  const reload = vi.spyOn(window.location, 'reload').mockReturnValue()
  const bundle = createBundle('2099.1.0')
  phone.arrange({ bundles: [bundle] })
  AppUpdateStore.scheduleBundleForNextStart(bundle)
  const { backend } = renderWithBackend(<AutoUpdater />)
  backend.control.offerUpdate(bundle.version)
  if (!isInReach) backend.control.answer('checkForUpdates_Query', { never: true })
  await vi.waitFor(() => expect(phone.listeners).toEqual(['App.appStateChange']))
  phone.arrange({ isActive: false })
  vi.setSystemTime(Date.now() + absence)
  phone.arrange({ isActive: true })
  if (isApplied) await vi.waitFor(() => expect(reload).toHaveBeenCalled())
  // By then, a switch would have begun.
  else await delay(300)
  expect(phone.state.currentBundle).toBe(isApplied ? bundle.id : 'builtin')
  expect(AppUpdateStore.getScheduledBundleId()).toBe(isApplied ? null : bundle.id)
  expect(PendingRouteStore.consume()).toBe(isApplied ? '/clubs?clubId=5' : '')
})
