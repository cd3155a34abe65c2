import type { Page } from '@playwright/test'
import type { Backend } from '../backend/createBackend'
import app from '../package.json' with { type: 'json' }
import { expectToListen } from './expectToListen'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

/** Waits for pages of this version, whatever restarts that takes. */
async function expectVersion(page: Page, version: string) {
  await page.waitForFunction((version) => Reflect.get(window, '__QUILLMAR_JS_VERSION__') === version, version)
  await expect(page.getByRole('navigation')).toBeVisible()
}

/** Lets the app look for an update and install it. In the end it asks the phone for old bundles to delete. */
async function lookForUpdate(page: Page, backend: Backend) {
  // The connection must not take the jump for a gateway that does not answer.
  await expectToListen(backend, 'ada')
  const countQuestions = () => backend.control.getReceived('checkForUpdates_Query').length
  const asked = countQuestions()
  // The code that sets the timer may come later than the page.
  const wait = () => page.clock.fastForward(5000).then(countQuestions)
  await expect.poll(wait).toBeGreaterThan(asked)
  const getCalls = () => page.evaluate(() => window.simulatedPhone!.calls.map(({ method }) => method))
  await expect.poll(getCalls).toContain('CapacitorUpdater.list')
}

journey(
  'an update is there at the next start, and one that breaks it is taken back for good',
  async ({ page, backend }) => {
    backend.control.offerUpdate('2099.1.0')
    await page.clock.install()
    await openOnPhone(page, 'ios', phoneOf(backend, 'ada'), '/clubs')
    await expectVersion(page, app.version)
    await lookForUpdate(page, backend)
    await page.reload()
    await expectVersion(page, '2099.1.0')

    backend.control.offerUpdate('2099.2.0-broken')
    await lookForUpdate(page, backend)
    await page.reload()
    // The phone loads the page twice. The broken one has no scripts.
    await page.waitForFunction(
      () => document.cookie.includes('broken') && !document.querySelector('script[type=module]'),
    )
    await expect(page.getByRole('navigation')).toBeHidden()
    await page.clock.fastForward(10_000)
    await expectVersion(page, '2099.1.0')

    await lookForUpdate(page, backend)
    await page.reload()
    await expectVersion(page, '2099.1.0')
    expect(backend.control.getReceived('/bundles/2099.2.0-broken.zip')).toHaveLength(1)
  },
)
