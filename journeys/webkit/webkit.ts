import { writeFile } from 'node:fs/promises'
import { serve } from '../../backend/serve'
import { hasWebKit } from '../../scripts/installWebKit'
import { expect, journey } from '../journey'
import { phoneOf, simulatedPath } from '../simulated'
import { PageErrors } from './PageErrors'
import { sendCommand } from './sendCommand'
import { startWebKit } from './startWebKit'
import { WebKitPage } from './WebKitPage'

interface Fixtures {
  pageErrors: PageErrors
  phone: WebKitPage
}

/**
 * A journey through the phone app in WebKit, the engine of iPhones. `phone` stands for the `page` of other journeys, and
 * `openApp` opens it there.
 */
export const webkit = journey.extend<Fixtures, { session: string | null }>({
  // One browser for all journeys of a worker.
  session: [
    // biome-ignore lint/correctness/noEmptyPattern: the runner reads the names of what a fixture needs
    async ({}, use) => {
      if (!hasWebKit()) return use(null)
      const browser = await startWebKit()
      await use(browser.session)
      browser.close()
    },
    { scope: 'worker' },
  ],

  // biome-ignore lint/correctness/noEmptyPattern: as above
  pageErrors: async ({}, use) => use(new PageErrors()),

  site: async ({ backend, pageErrors }, use) => {
    const site = await serve(backend, { pageScript: pageErrors })
    await use(site)
    await site.close()
  },

  phone: async ({ session, site, pageErrors, expectedErrors }, use, testInfo) => {
    testInfo.skip(!session, 'WebKit is missing.')
    // Everything is painted without a graphics card.
    testInfo.setTimeout(180_000)
    const send = (method: string, path: string, body?: object) => sendCommand(method, session + path, body)
    const page = new WebKitPage(session!, site.origin)
    const first = await send('GET', '/window')
    // The browser's own window cannot be as narrow as a phone. One that a page opens can, within a tap.
    await page.evaluate(() => {
      document.body.innerHTML = '<button>Take the phone</button>'
      document.body.onclick = () => window.open('about:blank', 'phone', 'width=390,height=844')
    })
    await page.tap('Take the phone')
    await expect(async () => {
      const handle = (await send('GET', '/window/handles')).find((handle: string) => handle !== first)
      await send('POST', '/window', { handle })
    }).toPass()

    await use(page)
    // After a failure, the next journey gets a new browser.
    if (testInfo.status !== testInfo.expectedStatus) {
      return writeFile(testInfo.outputPath('webkit.png'), await page.screenshot())
    }
    // Each journey has an origin of its own, and so its own storage. Cookies count for all of them.
    await send('DELETE', '/cookie')
    await send('DELETE', '/window')
    await send('POST', '/window', { handle: first })
    const surprises = (await pageErrors.read()).filter(
      (error) => !expectedErrors.some((expected) => expected.test(error)),
    )
    expect(surprises).toEqual([])
  },

  openApp: async ({ phone, backend }, use) =>
    use((path = '/activity-center', { as = 'ada' } = {}) =>
      phone.goto(
        simulatedPath(path, 'ios', { ...phoneOf(backend, as), permissions: { geolocation: 'granted' } }),
      ),
    ),
})

export { expect }
