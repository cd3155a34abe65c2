import { expectLandingPage } from './expectLandingPage'
import { expect, journey } from './journey'

journey(
  'a first visit shows the landing page once the backend has said who is visiting',
  async ({ page, backend }) => {
    const scripts = new Set<string>()
    let firstScripts = new Set<string>()
    page.on('request', (request) => {
      if (request.resourceType() === 'script') scripts.add(new URL(request.url()).pathname)
      if (request.url().endsWith('/graphql')) firstScripts = new Set(scripts)
    })
    const html = await (await page.goto('/'))!.text()
    await expectLandingPage(page)
    await expect
      .poll(() => backend.control.received.map(({ name }) => name).toSorted())
      .toEqual(['/config/standalone_settings.json', 'checkSession_Query'])

    // The size limit of the build only covers the preloaded files and the two with the app's root, so no other script may
    // load before something is visible.
    const announced = Array.from(html.matchAll(/="(\/[^"]+\.js)"/g), ([, path]) => path!)
    const others = [...firstScripts].filter((path) => !announced.includes(path)).toSorted()
    expect(others).toEqual([expect.stringContaining('/MainAppRoot-'), expect.stringContaining('/kit-later-')])
  },
)

for (const [width, height] of [
  [320, 568],
  [844, 390],
] as const) {
  journey(
    `the logo and first words are there before any script, and stay in place (${width} px)`,
    async ({ page }) => {
      await page.setViewportSize({ width, height })
      let letScriptsIn = () => {}
      const areScriptsLetIn = new Promise<void>((resolve) => {
        letScriptsIn = resolve
      })
      await page.route('**/*.{js,css}', async (route) => {
        await areScriptsLetIn
        await route.continue()
      })
      await page.goto('/', { waitUntil: 'commit' })
      // The parts move each other while the page arrives.
      await page.waitForFunction(() => document.readyState !== 'loading')
      const parts = [
        page.locator('.start-logo').last(),
        page.getByRole('heading', { name: 'Quillmar' }),
        page.getByText('Connect with friends, explore the world together'),
      ]
      const findPlaces = () => Promise.all(parts.map((part) => part.boundingBox()))
      const places = await findPlaces()
      for (const place of places) expect(place?.width).toBeGreaterThan(60)
      letScriptsIn()
      await expectLandingPage(page)
      expect(await findPlaces()).toEqual(places)
    },
  )
}

journey('without JavaScript, the page says that it needs it', async ({ browser, baseURL }) => {
  const page = await browser.newPage({ baseURL, javaScriptEnabled: false })
  await page.goto('/')
  await page.evaluate(() => {
    for (const animation of document.getAnimations()) animation.finish()
  })
  await expect(page.locator('noscript')).toBeVisible()
  await expect(page.getByText('Quillmar is taking a while')).toBeHidden()
  await page.close()
})

journey('the landing page also shows when the backend fails', async ({ page, backend, expectedErrors }) => {
  expectedErrors.push(/500/, /network error/)
  backend.control.answer('checkSession_Query', { status: 500, times: 2 })
  await page.goto('/')
  await expectLandingPage(page)
})

journey(
  'the app starts even if its code fails to load at the first attempt',
  async ({ page, expectedErrors }) => {
    expectedErrors.push(/ERR_FAILED/)
    const interrupted = new Set<string>()
    let isInterrupted = true
    await page.route(/(AppBootstrap|MainAppRoot)-.*js$/, (route) => {
      if (!isInterrupted) return route.continue()
      interrupted.add(route.request().url())
      return route.abort()
    })
    // Keeps the app from trying again, which it does after a second.
    await page.clock.install()
    await page.clock.pauseAt(Date.now() + 60_000)
    await page.goto('/')
    await expect.poll(() => interrupted.size).toBe(2)
    isInterrupted = false
    await page.clock.resume()
    await expectLandingPage(page)
  },
)

journey('the backend recognises a returning person', async ({ page, signIn }) => {
  await signIn('ada')
  const response = page.waitForResponse((response) =>
    Boolean(response.request().postData()?.includes('query checkSession_Query')),
  )
  await page.goto('/clubs')
  expect((await (await response).json()).data.me.displayName).toBe('Ada Fernsby')
})

journey('a game opens the app with information about itself', async ({ page, backend }) => {
  const info = encodeURIComponent('{"Game":"mrl","language":"fr"}')
  await page.goto(`/activity-center?interopType=unity&embeddedClientInfo=${info}&name=a%26b`)
  await expect(page).toHaveURL('/activity-center?name=a%26b')
  await expect(page.getByRole('heading', { name: 'Quillmar' })).toBeVisible()
  await expect
    .poll(() => backend.control.getReceived('checkSession_Query')[0]?.headers['x-client-info'])
    .toBe('{"Game":"MRL","Language":"fr","QuillmarVersion":"2026.42.1"}')
})
