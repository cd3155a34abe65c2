import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import app from '../package.json' with { type: 'json' }
import { expectSubscribed } from './expectSubscribed'
import { followRequests } from './followRequests'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { openOnPhone, phoneOf, tapPush } from './simulated'

/** Waits for pages of this version, however many restarts that takes. */
async function expectVersion(page: Page, version: string) {
  await page.waitForFunction((version) => Reflect.get(window, '__QUILLMAR_JS_VERSION__') === version, version)
  await expect(page.getByRole('navigation')).toBeVisible()
}

/**
 * Opens this version of the app, which looks for an update and downloads it. Finally, it asks the phone which bundles
 * there are and which one is running, to delete the others.
 */
async function updateFrom(page: Page, backend: Backend, version: string, open: () => Promise<unknown>) {
  const untilAnswered = followRequests(page)
  const countQuestions = () => backend.control.getReceived('checkForUpdates_Query').length
  const asked = countQuestions()
  await open()
  await expectVersion(page, version)
  // Otherwise, the connection or a request would take the clock's jump for a server that doesn't answer.
  await expectSubscribed(backend, 'ada')
  await untilAnswered()
  if (countQuestions() === asked) await page.clock.fastForward(5000)
  await expect.poll(countQuestions).toBeGreaterThan(asked)
  const getCalls = () => page.evaluate(() => window.simulatedPhone!.calls.map(({ method }) => method).join())
  await expect.poll(getCalls).toContain('CapacitorUpdater.list,CapacitorUpdater.current')
}

const permissions = { geolocation: 'granted', notifications: 'granted' } as const

journey(
  'an update runs at the next start, and one that breaks the start is undone for good',
  async ({ page, backend }) => {
    await page.clock.install()
    backend.control.offerUpdate('2099.1.0')
    await updateFrom(page, backend, app.version, () =>
      openOnPhone(page, 'ios', { ...phoneOf(backend, 'ada'), permissions }, '/clubs'),
    )
    backend.control.offerUpdate('2099.2.0-broken')
    const launchNotification = { id: 7, data: { quillmarPayload: '/clubs/portal-keepers/feed' } }
    await updateFrom(page, backend, '2099.1.0', () => openOnPhone(page, 'ios', { launchNotification }))
    await expect(page).toHaveURL('/clubs/portal-keepers/feed')
    await page.reload()
    // The phone loads the page twice. The broken one has no scripts.
    await page.waitForFunction(
      () => document.cookie.includes('broken') && !document.querySelector('script[type=module]'),
    )
    await expect(page.getByRole('navigation')).toBeHidden()

    await updateFrom(page, backend, '2099.1.0', () => page.clock.fastForward(10_000))
    await page.reload()
    await expectVersion(page, '2099.1.0')
    expect(backend.control.getReceived('/bundles/2099.2.0-broken.zip')).toHaveLength(1)
  },
)

journey(
  'after an hour away, a notification leads to the raid, although the app restarts for an update',
  async ({ page, backend }) => {
    await page.clock.install()
    backend.control.offerUpdate('2099.1.0')
    const position = { latitude: 51.4769, longitude: 0.001, accuracy: 10 }
    await updateFrom(page, backend, app.version, () =>
      openOnPhone(page, 'android', { ...phoneOf(backend, 'ada'), permissions, position }, '/notifications'),
    )
    await page.evaluate(() => window.simulatedPhone!.arrange({ isActive: false }))
    await page.clock.fastForward('01:00:00')
    backend.control.formRaidLobby({
      gym: 'mrl-gym-12800-8516-1',
      host: 'ada',
      joiners: ['bruno'],
      status: 'PENDING_HOST',
    })
    await tapPush(page, backend.control.rung[0]!.quillmarPayload!)
    await page.evaluate(() => window.simulatedPhone!.arrange({ isActive: true }))
    await expectVersion(page, '2099.1.0')
    await expect(page.getByRole('dialog').getByRole('button', { name: 'Accept all' })).toBeVisible(
      MAP_TIMEOUT,
    )
  },
)
