import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import {
  installSimulatedPhone,
  type PhoneArrangement,
} from '../../../backend/simulated/phone/installSimulatedPhone'

const createBundle = (id: string, status: 'pending' | 'success' | 'error' = 'pending') => ({
  id,
  version: `version of ${id}`,
  status,
  downloaded: '',
  checksum: '',
})

beforeEach(() => {
  vi.resetModules()
  vi.spyOn(console, 'error').mockReturnValue()
})
afterEach(() => window.simulatedPhone?.remove())

/** Starts the app, and returns the bundle with which it restarts. The old page keeps running for a moment. */
async function start(arrangement: PhoneArrangement, record: object) {
  localStorage.setItem('AppUpdateStore', JSON.stringify(record))
  const phone = installSimulatedPhone(window, 'ios', arrangement)
  const { initializeAutoUpdater } = await import('./initializeAutoUpdater')
  const restarted = new Promise((resolve) => {
    vi.spyOn(window.location, 'reload').mockImplementation(
      () => void setTimeout(() => resolve(phone.state.currentBundle), 10),
    )
  })
  const outcome = await Promise.race([restarted, initializeAutoUpdater()])
  return { phone, outcome, record: JSON.parse(localStorage.AppUpdateStore) }
}

const SCHEDULED = { lastAppVersion: '2.0.0', nextScheduledBundleIdToApply: 'new' }
const BUNDLES = [createBundle('old', 'success'), createBundle('new')]

it.each<[string, PhoneArrangement, object, unknown]>([
  ['the first start changes nothing', { bundles: BUNDLES }, {}, false],
  ['a scheduled bundle is started', { bundles: BUNDLES }, SCHEDULED, 'new'],
  [
    'a new phone app goes back to its own bundle',
    { bundles: BUNDLES, currentBundle: 'old', appVersion: '2.1.0' },
    SCHEDULED,
    'builtin',
  ],
  ['a new phone app on its own bundle already does not restart', { appVersion: '2.1.0' }, SCHEDULED, true],
  ['a bundle that is gone is forgotten', { bundles: [] }, SCHEDULED, false],
  ['a bundle that has failed is forgotten', { bundles: [createBundle('new', 'error')] }, SCHEDULED, false],
  [
    'the built-in bundle is no update',
    { bundles: [createBundle('builtin', 'success')], currentBundle: 'old' },
    { ...SCHEDULED, nextScheduledBundleIdToApply: 'builtin' },
    false,
  ],
  [
    'a bundle that runs already is not started again',
    { bundles: BUNDLES, currentBundle: 'new' },
    SCHEDULED,
    false,
  ],
  [
    'a start that fails falls back to the built-in bundle',
    { bundles: BUNDLES, currentBundle: 'old', answers: { 'App.getInfo': { error: 'No package' } } },
    SCHEDULED,
    'builtin',
  ],
  [
    'a start that fails goes on when the built-in bundle runs already',
    { answers: { 'App.getInfo': { error: 'No package' } } },
    SCHEDULED,
    true,
  ],
])('%s', async (_, arrangement, record, expected) => {
  const { outcome, record: after } = await start(arrangement, record)
  expect(outcome).toBe(expected)
  expect(after.nextScheduledBundleIdToApply ?? null).toBeNull()
  // When the version can't be read, the old one stays stored: the next start must still notice a new phone app.
  expect(after.lastAppVersion).toBe(arrangement.appVersion ?? '2.0.0')
})

it('keeps an update waiting while a link is being looked up', async () => {
  const { linksInProgress } = await import('../deep-links/linksInProgress')
  linksInProgress.add('https://quillmar.example/e/picnic')
  const { outcome, record } = await start({ bundles: BUNDLES }, SCHEDULED)
  expect([outcome, record.nextScheduledBundleIdToApply]).toEqual([false, 'new'])
})

it('switches once at a time, and leaves the other bundle for the next start', async () => {
  const { phone } = await start({ bundles: BUNDLES }, { lastAppVersion: '2.0.0' })
  const { applyBundleNow } = await import('./applyBundleNow')
  const { AppUpdateStore } = await import('./AppUpdateStore')
  phone.answer('CapacitorUpdater.set', { error: 'No room' })
  const first = applyBundleNow('old')
  AppUpdateStore.scheduleBundleForNextStart(BUNDLES[1]!)
  await applyBundleNow('new')
  await first
  expect(AppUpdateStore.getScheduledBundleId()).toBe('new')
  expect(phone.calls.at(-1)!.method).toBe('SplashScreen.hide')
})
