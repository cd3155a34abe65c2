import type { Page } from '@playwright/test'
import { TILE_ACCESS } from '../backend/map/ground/TILE_ACCESS'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { IN_TOWN } from './meetups/IN_TOWN'
import { readColours } from './readColours'
import { showGlenmoraMap } from './showGlenmoraMap'

const START = '/map?lat=51.4769&lng=0.001&z=15'
/** Where the river is on the screen at this address, north and south of the middle. */
const RIVER = [
  { x: 280, y: 200 },
  { x: 290, y: 600 },
]
const WATER = '89,196,238'

journey.use({ ...IN_TOWN, deviceScaleFactor: 1 })
journey.beforeEach(({ backend }) => showGlenmoraMap(backend))

const expectRiver = (page: Page) =>
  expect.poll(() => readColours(page, RIVER), MAP_TIMEOUT).toEqual([WATER, WATER])

journey(
  'without its service the map says so, and loads once somebody asks for it again',
  async ({ page, openApp, expectedErrors }) => {
    expectedErrors.push(/ERR_FAILED/, /Failed to fetch/)
    await page.route('**/maps/ground-settings', (route) => route.abort())
    await openApp(START)
    const failure = page.getByRole('alert').filter({ hasText: "The map didn't load" })
    await expect(failure).toBeInViewport({ ratio: 1 })
    await page.unroute('**/maps/ground-settings')
    await failure.getByRole('button', { name: 'Reload' }).click()
    await expectRiver(page)
  },
)

journey(
  'the map shows the rest if a part is missing, and everything again after the graphics have failed',
  async ({ page, openApp, expectedErrors }) => {
    expectedErrors.push(/503/)
    let isFirst = true
    await page.route('**/maps/ground/**', (route) => {
      const answer = isFirst ? route.fulfill({ status: 503 }) : route.continue()
      isFirst = false
      return answer
    })
    await openApp(START)
    // The part that has failed loads after a few seconds.
    await expectRiver(page)

    const canvas = page.locator('canvas').first()
    await canvas.evaluate(async (element: HTMLCanvasElement) => {
      const context = element.getContext('webgl2')!.getExtension('WEBGL_lose_context')!
      context.loseContext()
      await new Promise((resolve) => setTimeout(resolve, 500))
      context.restoreContext()
    })
    await expectRiver(page)

    // This time, the browser doesn't restore the graphics.
    await canvas.evaluate((element: HTMLCanvasElement) =>
      element.getContext('webgl2')!.getExtension('WEBGL_lose_context')!.loseContext(),
    )
    await expect.poll(() => readColours(page, RIVER)).not.toContain(WATER)
    await expectRiver(page)
  },
)

journey(
  'a larger window requests the objects at its edge, and focusing them scrolls nothing',
  async ({ page, backend, openApp }) => {
    await openApp('/map?lat=51.454&lng=-0.00415&z=15')
    const markers = page.locator('button[aria-current]')
    await expect(markers.first()).toBeVisible(MAP_TIMEOUT)
    const countQuestions = () => backend.control.getReceived('MrlRealityChannelQR_Query').length
    const asked = countQuestions()
    await page.setViewportSize({ width: 1280, height: 800 })
    await expect.poll(countQuestions, MAP_TIMEOUT).toBe(asked + 1)
    await expect.poll(() => markers.count(), MAP_TIMEOUT).toBeGreaterThan(50)
    const findScrolled = (all: HTMLElement[]) =>
      all.flatMap((marker) => {
        marker.focus()
        return [...document.querySelectorAll('*')].filter(
          (element) => element.scrollTop || element.scrollLeft,
        )
      }).length
    expect(await markers.evaluateAll(findScrolled)).toBe(0)
  },
)

journey('nothing of a meetup’s map remains after people have left its page', async ({ page, openApp }) => {
  await openApp('/activity-center')
  for (let visit = 0; visit < 3; visit++) {
    await page.getByRole('button', { name: 'Harbour walk' }).first().click()
    await expect.poll(() => page.workers().length, MAP_TIMEOUT).toBe(8)
    await page.goBack()
    await expect.poll(() => page.workers().length).toBe(0)
  }
})

journey('a page from another origin shows the map, and can remove all of it', async ({ page, baseURL }) => {
  const settings = {
    workerUrl: `${baseURL}/glenmora-maps/tile-worker.js`,
    serverOptions: {
      url: `${baseURL}/maps/ground-settings`,
      payload: '{"arbelon_module_version":1}',
    },
  }
  await page.context().grantPermissions(['local-network-access'])
  await page.route('http://another.localhost/', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<!doctype html><html lang="en"><title>Another site</title><link rel="icon" href="data:," />
        <script src="${baseURL}/other-site/aframe.js"></script>
        <script src="${baseURL}/glenmora-maps/library.js"></script>
        <script>
          const settings = ${JSON.stringify(settings)}
          settings.serverOptions.getAuth = async () => '${TILE_ACCESS.authorization}'
          GlenmoraMaps.setInternalConfig(settings)
          GlenmoraMaps.EntityMap.registerEntityComponents()
        </script>
        <a-scene fog="near: 1; far: 9">
          <glenmora-map enable-gps="false" lat-lng="51.4769 0.006" glenmora-map-theme="theme: rust"></glenmora-map>
          <a-sky color="#ffaa88"></a-sky>
        </a-scene>`,
    }),
  )
  await page.goto('http://another.localhost/')
  await expect.poll(() => page.workers().length, MAP_TIMEOUT).toBe(8)
  // A name that every object has is not a theme. Properties can also be called by their attributes' names.
  const place = await page.evaluate(`{
    const map = document.querySelector('glenmora-map')
    map.setAttribute('glenmora-map-theme', 'theme', 'constructor')
    map.setAttribute('glenmora-map', 'lat-lng', '51.5 0.01')
    map.getAttribute('glenmora-map').latLng
  }`)
  expect(place).toEqual({ x: 51.5, y: 0.01 })
  await page.locator('glenmora-map').evaluate((map) => map.remove())
  await expect.poll(() => page.workers().length).toBe(0)
  const material = await page.evaluate("document.querySelector('a-sky').getAttribute('material')")
  expect(material).toMatchObject({ color: '#ffaa88', shader: 'flat' })
})

journey('another site shows the map in its page, with names, themes and an avatar', async ({ page }) => {
  const warnings: string[] = []
  page.on('console', (message) => message.type() === 'warning' && warnings.push(message.text()))
  await page.goto('/other-site')
  const distances = page.getByRole('status')
  await expect(distances).toHaveText(/fountain: \d+ m, statue: \d+ m/, MAP_TIMEOUT)
  const before = await distances.textContent()
  await expect(distances).not.toHaveText(before!)
  await page.getByLabel('Theme').selectOption('nighttime')
  const sky = { x: 300, y: 180 }
  await expect
    .poll(async () => Number((await readColours(page, [sky]))[0]!.split(',')[0]), MAP_TIMEOUT)
    .toBeLessThan(60)
  expect(warnings.filter((warning) => !warning.includes('GPU stall'))).toEqual([])
})
