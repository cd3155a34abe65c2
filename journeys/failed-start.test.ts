import type { Page } from '@playwright/test'
import { expectLandingPage } from './expectLandingPage'
import { expect, journey } from './journey'
import { openInGame } from './simulated'

journey.use({ expectedErrors: [[/ERR_FAILED|Failed to fetch/], { scope: 'test' }] })

const tryAgain = (page: Page) => page.getByText('Try again')

for (const [what, files] of [
  ['its first script', '**/index-*.js'],
  ['the rest of its code', '**/AppBootstrap-*.js'],
  ['its texts', '**/translation.json'],
] as const) {
  journey(`a page that never gets ${what} says so and can be opened again`, async ({ page }) => {
    let visits = 0
    page.on('request', (request) => {
      if (request.isNavigationRequest()) visits++
    })
    await page.route(files, (route) => (visits > 1 ? route.continue() : undefined))
    await page.goto('/clubs?name=a', { waitUntil: 'commit' })
    await expect(tryAgain(page)).toBeAttached()
    await expect(tryAgain(page)).toBeHidden()
    await page.evaluate(() => document.getAnimations()[0]!.finish())
    await expect(page.getByText('Back to game')).toBeHidden()
    await tryAgain(page).click()
    await expectLandingPage(page)
    await expect(page).toHaveURL('/clubs?name=a')
  })
}

for (const code of ['**/AppBootstrap-*.js', '**/MainAppRoot-*.js']) {
  journey(
    `a page without ${code} says so at once, and can be opened again in the same game`,
    async ({ page, backend }) => {
      await page.route(code, (route) => route.abort())
      await page.goto('/clubs?interopType=unity&embeddedClientInfo={"Game":"mrl"}')
      await expect(tryAgain(page)).toBeVisible()
      await page.unroute(code)
      await tryAgain(page).click()
      await expect(page.getByRole('heading', { name: 'Quillmar' })).toBeVisible()
      const getClientInfo = () =>
        backend.control.getReceived('checkSession_Query')[0]?.headers['x-client-info']
      await expect.poll(getClientInfo).toContain('"Game":"MRL"')
    },
  )
}

journey(
  'a page without its code leads back to the game, and opens when the network is back',
  async ({ page, context }) => {
    const code = '**/AppBootstrap-*.js'
    await page.route(code, (route) => route.abort())
    await openInGame(page, 'GRIMH', {}, '/embed/404')
    await page.getByText('Back to game').click()
    expect(await page.evaluate(() => window.simulatedGame!.isOpen)).toBe(false)
    await page.unroute(code)
    await context.setOffline(true)
    await context.setOffline(false)
    await expect(page.getByText("This page isn't available")).toBeVisible()
  },
)

journey(
  'a page without its texts opens by itself, even if the network is back before anything gets through',
  async ({ page, context }) => {
    await page.clock.install()
    // While a route is set, the runner also refuses the request by which the app checks whether it is online.
    await page.route('**/translation.json', (route) => route.abort())
    await page.goto('/', { waitUntil: 'commit' })
    await expect(tryAgain(page)).toBeVisible()
    await context.setOffline(true)
    await context.setOffline(false)
    await page.clock.runFor(60_000)
    await page.unrouteAll()
    await page.clock.fastForward(20_000)
    await expectLandingPage(page)
  },
)
