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
 * A journey through the phone app in WebKit, the engine of iPhones. `phone` takes the place of `page` in other
 * journeys, and `openApp` opens the app there.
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
    // Painting everything without a graphics card takes long.
    testInfo.setTimeout(180_000)
    const send = (method: string, path: string, body?: object) => sendCommand(method, session + path, body)
    const page = new WebKitPage(session!, site.origin)
    const first = await send('GET', '/window')
    // The browser's own window can't be as narrow as a phone, but a window that a page opens after a tap can.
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
    // Each journey has its own origin, and therefore its own storage, but they all share the cookies.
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
