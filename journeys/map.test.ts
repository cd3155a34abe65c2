import type { Page } from '@playwright/test'
import type { RealityChannelMapObjectsInLatLngBoundsInput } from '../backend/__generated__/arguments'
import type { Backend } from '../backend/createBackend'
import { findObject, findObjectsWithin } from '../backend/map/objects/findObjects'
import type { Location } from '../src/core/geo/LatLng'
import type { Point } from '../src/core/geo/mercator'
import { expectSubscribed } from './expectSubscribed'
import { findAccessibilityProblems } from './findAccessibilityProblems'
import { findOnMap } from './findOnMap'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { readColours } from './readColours'
import { showGlenmoraMap } from './showGlenmoraMap'
import { touchDown } from './touch'

const QUERY = 'MrlRealityChannelQR_Query'
const START = '/map?lat=51.4769&lng=0.001'

journey.use({
  permissions: ['geolocation'],
  geolocation: { latitude: 51.4769, longitude: 0 },
  deviceScaleFactor: 1,
})

const takeMapbox = (page: Page) =>
  page.addInitScript(() => localStorage.setItem('QATestingStore', '{"showMapboxMap":true}'))

type Provider = 'Google' | 'Mapbox' | 'Glenmora'

async function takeMap(provider: Provider, page: Page, backend: Backend) {
  if (provider === 'Mapbox') await takeMapbox(page)
  if (provider === 'Glenmora') showGlenmoraMap(backend)
}

/** The button that finds the device is busy until all objects have loaded. */
const awaitObjects = (page: Page) =>
  expect(page.getByRole('button', { name: 'Show my location' })).toHaveAttribute(
    'aria-busy',
    'false',
    MAP_TIMEOUT,
  )

const getGyms = (page: Page) => page.getByRole('button', { name: /, Gym$/ })
const getCard = (page: Page) => page.getByRole('region', { name: 'Selected' })

/** The objects that the map has requested last, with their positions on the screen. */
function findObjects(page: Page, { control, data }: Backend) {
  const { realityChannelMapObjectsInLatLngBoundsInput: input } = control.getReceived(QUERY).at(-1)!
    .variables as { realityChannelMapObjectsInLatLngBoundsInput: RealityChannelMapObjectsInLatLngBoundsInput }
  // The game's map shows playgrounds only if people filter for them.
  const kinds = input.sources
    .flatMap(({ dropTypes }) => dropTypes)
    .filter((kind) => kind !== 'MRL_NIMBRA_SOCIAL')
  const objects = findObjectsWithin(data.mapObjects, input.bounds, kinds, Boolean(input.limitDropCount))
  return objects.map(({ id, place }) => ({ id, ...findOnMap(page, place) }))
}

/** Whether a point is in the middle of the map, where no controls cover it. */
const isFree = ({ x, y }: Point) => x > 30 && x < 360 && y > 220 && y < 500

function findBareGround(objects: Point[]): Point {
  for (let y = 230; y < 490; y += 10) {
    for (let x = 40; x < 350; x += 10) {
      if (objects.every((object) => Math.hypot(object.x - x, object.y - y) > 28)) return { x, y }
    }
  }
  throw new Error('There is something everywhere')
}

async function drag(page: Page, x: number, y: number) {
  await page.mouse.move(190, 400)
  await page.mouse.down()
  await page.mouse.move(190 + x, 400 + y, { steps: 2 })
  await page.mouse.up()
}

/** The points of a route, as positions on the screen. */
function findWay(page: Page, { data }: Backend, id: string): Point[] {
  const { locationList } = findObject(data.mapObjects, id)!.mrlRoute as { locationList: Location[] }
  return locationList.map(({ latitude, longitude }) => findOnMap(page, { lat: latitude!, lng: longitude! }))
}

/** How much of a path has the colour of a selected route on the screen. Markers and names may hide the rest. */
async function getDrawnShare(page: Page, way: Point[]): Promise<number> {
  const colours = await readColours(page, way)
  return colours.filter((colour) => colour === '75,94,120').length / way.length
}

/**
 * The middles of all markers that are not covered by part of another one, between the controls above and the cards that
 * open below.
 */
function findFreeMiddles(markers: Element[]) {
  const parts = markers.map((marker) =>
    [...marker.querySelectorAll(':scope > * *')].map((part) => part.getBoundingClientRect()),
  )
  return parts
    .map(([icon], index) => ({ index, x: icon!.x + icon!.width / 2, y: icon!.y + icon!.height / 2 }))
    .filter(({ index, x, y }) => {
      const covers = (part: DOMRect) => x > part.left && x < part.right && y > part.top && y < part.bottom
      const isFree = x > 10 && x < 380 && y > 110 && y < 300
      return isFree && !parts.some((others, other) => other !== index && others.some(covers))
    })
}

/** How many frames the page requests within a second. */
const countFrames = () =>
  new Promise<number>((resolve) => {
    const request = window.requestAnimationFrame
    let count = 0
    window.requestAnimationFrame = (callback) => {
      count++
      return request(callback)
    }
    setTimeout(() => {
      window.requestAnimationFrame = request
      resolve(count)
    }, 1000)
  })

const TAPS = {
  mouse: (page: Page, { x, y }: Point) => page.mouse.click(x, y),
  finger: (page: Page, { x, y }: Point) => page.touchscreen.tap(x, y),
}

for (const provider of ['Google', 'Mapbox', 'Glenmora'] as const) {
  for (const [hand, tap] of Object.entries(TAPS)) {
    journey(
      `one tap selects a dot, the next one another, and one beside them none (${provider}, ${hand})`,
      async ({ page, backend, openApp }) => {
        await takeMap(provider, page, backend)
        await openApp(`${START}&z=12.5`)
        await awaitObjects(page)
        const objects = findObjects(page, backend)
        const [first, second] = objects.filter(isFree)
        for (const object of [first!, second!]) {
          await tap(page, object)
          await expect(page).toHaveURL(new RegExp(`mapObjId=${object.id}`), MAP_TIMEOUT)
          await expect(getCard(page)).toBeVisible()
        }
        await tap(page, findBareGround(objects))
        await expect(getCard(page)).toBeHidden()
        await expect(page).not.toHaveURL(/mapObjId/)
      },
    )
  }

  journey(
    `each marker whose middle is visible can be tapped there (${provider})`,
    async ({ page, backend, openApp }) => {
      await takeMap(provider, page, backend)
      await openApp('/map?lat=51.466&lng=0.001&z=14')
      await awaitObjects(page)
      const markers = page.locator('button[aria-current]')
      const findMiddles = () => markers.evaluateAll(findFreeMiddles)
      await expect.poll(async () => (await findMiddles()).length).toBeGreaterThan(8)
      const middles = await findMiddles()
      for (const { index, x, y } of middles) {
        await page.touchscreen.tap(x, y)
        await expect(markers.nth(index)).toHaveAttribute('aria-current', 'true')
      }
      // When the map is zoomed out, dots replace them.
      await page.mouse.move(190, 250)
      await page.mouse.wheel(0, 1500)
      await expect(page.locator('button[aria-current=false]')).toHaveCount(0, MAP_TIMEOUT)
      // There is nothing more to draw, so the map rests.
      await expect.poll(() => page.evaluate(countFrames), MAP_TIMEOUT).toBeLessThan(20)
    },
  )

  journey(
    `ground that was missing without a network loads once it is back (${provider})`,
    async ({ page, context, backend, openApp, expectedErrors }) => {
      expectedErrors.push(...OFFLINE_ERRORS)
      await takeMap(provider, page, backend)
      await openApp('/map?lat=51.466&lng=0.001&z=15')
      await awaitObjects(page)
      await page.waitForLoadState('networkidle')
      await context.setOffline(true)
      const missing = new Set<string>()
      page.on('requestfailed', (request) => {
        if (/\/maps\/(tiles|ground)\//.test(request.url())) missing.add(request.url())
      })
      const address = page.url()
      // The ground comes in large parts, so a short drag may need no others.
      for (let times = 0; times < 3; times++) await drag(page, -180, -300)
      // The address changes when the map comes to rest. By then, some of the tiles that it has missed are out of view.
      await expect(page).not.toHaveURL(address, MAP_TIMEOUT)
      await expect.poll(() => missing.size).toBeGreaterThan(0)
      const tile = page.waitForResponse((response) => missing.has(response.url()))
      await context.setOffline(false)
      expect((await tile).ok()).toBe(true)
    },
  )

  journey(`a button leads back to where people are (${provider})`, async ({ page, backend, openApp }) => {
    await takeMap(provider, page, backend)
    await openApp('/map?lat=51.4769&lng=0&z=15')
    await awaitObjects(page)
    await drag(page, 150, 100)
    const getWay = () => Math.abs(Number(new URL(page.url()).searchParams.get('lng')))
    await expect.poll(getWay, MAP_TIMEOUT).toBeGreaterThan(0.001)
    // The button does nothing while objects load, and after the drag, that may begin at any moment.
    await expect(async () => {
      await awaitObjects(page)
      await page.getByRole('button', { name: 'Show my location' }).click()
      await expect.poll(getWay, { timeout: 10_000 }).toBeLessThan(0.00001)
    }).toPass(MAP_TIMEOUT)
  })

  journey(
    `a link shows its place, and a reload shows where somebody has moved the map (${provider})`,
    async ({ page, backend, openApp }) => {
      await takeMap(provider, page, backend)
      await openApp('/clubs')
      await page.goto('/map?lat=40.71&lng=-74.01&z=15')
      await awaitObjects(page)
      // The device keeps reporting a position elsewhere, which the map must not follow.
      await page.waitForTimeout(5500)
      const getDistance = () => Math.abs(Number(new URL(page.url()).searchParams.get('lng')) + 74.01)
      expect(getDistance()).toBeLessThan(0.0001)

      await drag(page, 120, 60)
      await expect.poll(getDistance, MAP_TIMEOUT).toBeGreaterThan(0.001)
      await awaitObjects(page)
      const address = page.url()
      await page.reload()
      await awaitObjects(page)
      expect(page.url()).toBe(address)
      await page.goBack()
      await expect(page).toHaveURL('/clubs')
    },
  )
}

journey(
  'the streets stay on the map for hours without a network',
  async ({ page, context, openApp, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    await takeMapbox(page)
    // The browser's own copies are outdated by then, too.
    await page.route('**/maps/tiles/**', (route) => route.continue())
    await page.clock.install()
    await openApp(`${START}&z=15`)
    await awaitObjects(page)
    await page.waitForLoadState('networkidle')
    const places = Array.from({ length: 60 }, (_, index) => ({ x: 30 + index * 5, y: 250 + index * 4 }))
    const ground = await readColours(page, places)
    await context.setOffline(true)
    await page.clock.fastForward(5 * 3600_000)
    await page.waitForTimeout(1000)
    const colours = await readColours(page, places)
    // The markers may have changed, and a haze covers the middle, since the device has not been found again.
    const same = colours.filter((colour, index) => colour === ground[index])
    expect(same.length).toBeGreaterThan(places.length / 2)
  },
)

journey(
  'a link to a route shows its path, until somebody taps beside it',
  async ({ page, backend, openApp }) => {
    await takeMapbox(page)
    const id = 'mrl-route-12800-8515-1'
    await openApp(`/map?lat=51.4752&lng=0.0035&z=14&mapObjId=${id}`)
    await awaitObjects(page)
    const way = findWay(page, backend, id)
    await expect.poll(() => getDrawnShare(page, way), MAP_TIMEOUT).toBeGreaterThan(0.4)
    const { x, y } = findBareGround(findObjects(page, backend))
    await page.mouse.click(x, y)
    await expect(getCard(page)).toBeHidden()
    await expect.poll(() => getDrawnShare(page, way)).toBe(0)
  },
)

journey(
  'one tap shows three routes that begin at one stop, and each swipe shows the next one’s path',
  async ({ page, backend, openApp }) => {
    await takeMapbox(page)
    await openApp('/map?lat=51.4752&lng=0.0035&z=14')
    await page.getByRole('button', { name: 'Routes', exact: true }).click()
    await page.getByRole('button', { name: '3 routes' }).click()
    const ids = [0, 1, 2].map((index) => `mrl-route-12800-8515-${index}`)
    const cards = page.getByRole('article')
    await expect(cards).toHaveCount(3)
    for (const [index, id] of ids.entries()) {
      if (index) {
        const finger = await touchDown(getCard(page), [300, 20])
        await finger.move(-200, 0)
        await finger.lift()
      }
      await expect(page).toHaveURL(new RegExp(`mapObjId=${id}$`))
      await expect(cards.nth(index).getByRole('region', { name: 'Selected' })).toBeInViewport({ ratio: 1 })
      await expect
        .poll(() => getDrawnShare(page, findWay(page, backend, id)), MAP_TIMEOUT)
        .toBeGreaterThan(0.4)
    }
    await expect.poll(() => getDrawnShare(page, findWay(page, backend, ids[1]!))).toBeLessThan(0.2)
  },
)

journey(
  'several quick moves of the map send one request, and no marker flickers',
  async ({ page, backend, openApp }) => {
    await page.clock.install()
    await openApp(`${START}&z=15`)
    await expect(getGyms(page).first()).toBeVisible(MAP_TIMEOUT)
    await awaitObjects(page)
    await expectSubscribed(backend, 'ada')
    const countQuestions = () => backend.control.getReceived(QUERY).length
    const gym = await getGyms(page).first().elementHandle()
    // However long the machine takes for a move, it is a quick one by the page's clock.
    await page.clock.pauseAt(Date.now() + 10_000)
    const asked = countQuestions()
    for (let step = 0; step < 10; step++) {
      await drag(page, step % 2 ? -20 : 22, 0)
      await page.clock.runFor(50)
    }
    expect(countQuestions()).toBe(asked)
    await page.clock.resume()
    await expect.poll(countQuestions, MAP_TIMEOUT).toBe(asked + 1)
    await awaitObjects(page)
    expect(countQuestions()).toBe(asked + 1)
    expect(await gym?.evaluate((element) => element.isConnected)).toBe(true)
  },
)

const getSelectedMarker = (page: Page) => page.locator('button[aria-current=true]')

async function expectAboveCard(page: Page) {
  const getGap = async () => {
    const boxes = await Promise.all([getCard(page).boundingBox(), getSelectedMarker(page).boundingBox()])
    const [card, marker] = boxes
    return card!.y - marker!.y - marker!.height
  }
  await expect(getSelectedMarker(page)).toBeVisible(MAP_TIMEOUT)
  await expect(async () => {
    // While it opens, the card passes the right place, too.
    await (await getCard(page).elementHandle())!.waitForElementState('stable')
    const gap = await getGap()
    expect(gap).toBeGreaterThan(0)
    expect(gap).toBeLessThan(60)
  }).toPass(MAP_TIMEOUT)
}

journey('a selected object stays visible above its card', async ({ page, backend, openApp }) => {
  await openApp(`${START}&z=15`)
  await awaitObjects(page)
  const meetups = findObjects(page, backend).filter(({ id }) => id.startsWith('event'))
  const { x, y } = meetups.find(({ x, y }) => x > 30 && x < 300 && y > 610 && y < 720)!
  await page.mouse.click(x, y)
  await expectAboveCard(page)
})

journey('somebody who stands at a gym can tap it', async ({ page, context, backend, openApp }) => {
  const id = 'mrl-gym-12800-8516-1'
  const { lat, lng } = findObject(backend.data.mapObjects, id)!.place
  await context.setGeolocation({ latitude: lat, longitude: lng })
  await openApp(`/map?lat=${lat}&lng=${lng}&z=16`)
  await awaitObjects(page)
  await page.getByRole('button', { name: 'Your location' }).waitFor()
  const { x, y } = findOnMap(page, { lat, lng })
  await page.touchscreen.tap(x, y)
  await expect(page).toHaveURL(new RegExp(`mapObjId=${id}`))
})

journey('an object from a link stays visible above its card', async ({ page, openApp }) => {
  await openApp('/activity-center/walkers/map?lat=51.4769&lng=0.001&z=15&mapObjId=generic-12799-8516-0')
  await expectAboveCard(page)
})

journey('the keyboard leads from a marker to its card and back', async ({ page, openApp }) => {
  let sendCode = () => {}
  const isSent = new Promise<void>((resolve) => {
    sendCode = resolve
  })
  await page.route('**/assets/SelectedCard-*.js', (route) => isSent.then(() => route.continue()))
  await openApp(`${START}&z=15`)
  await awaitObjects(page)
  const marker = getGyms(page).first()
  await marker.focus()
  await page.keyboard.press('Enter')
  await expect(marker).not.toBeFocused()
  sendCode()
  await expect(getCard(page)).toBeFocused()
  await expect(getCard(page).getByRole('button', { name: 'Share' })).toBeVisible()
  await page.keyboard.press('Tab')
  await expect(getCard(page).locator(':focus')).toBeVisible()
  await page.keyboard.press('Escape')
  await expect(getCard(page)).toBeHidden()
  await expect(marker).toBeFocused()

  // The card's code has loaded by now.
  await page.keyboard.press('Enter')
  await expect(getCard(page)).toBeFocused()
})

journey('on a phone in landscape, the notch covers no buttons', async ({ page, openApp }) => {
  const [width, notch] = [844, 47]
  await page.setViewportSize({ width, height: 390 })
  const browser = await page.context().newCDPSession(page)
  await browser.send('Emulation.setSafeAreaInsetsOverride', { insets: { left: notch, right: notch } })
  await openApp('/activity-center/walkers/map')
  for (const name of ['List', 'All', 'Show my location']) {
    const box = (await page.getByRole('button', { name, exact: true }).boundingBox())!
    expect(box.x, name).toBeGreaterThanOrEqual(notch)
    expect(box.x + box.width, name).toBeLessThanOrEqual(width - notch)
  }
})

journey(
  'beside a game on a divided screen, the whole card of an object is there',
  async ({ page, openApp }) => {
    await page.setViewportSize({ width: 360, height: 400 })
    await openApp('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=15&mapObjId=mrl-gym-12800-8516-1')
    await expect(getCard(page)).toBeInViewport({ ratio: 1, ...MAP_TIMEOUT })
  },
)

journey('while the map’s script is missing, the rest works', async ({ page, openApp, expectedErrors }) => {
  expectedErrors.push(/ERR_FAILED/, /did not load/)
  let isBlocked = true
  await page.route('**/maps/vendor.js*', async (route) => {
    if (isBlocked) return route.abort()
    await new Promise((resolve) => setTimeout(resolve, 3000))
    await route.continue()
  })
  await openApp(`${START}&z=15&theme=dark`)
  const failure = page.getByRole('alert').filter({ hasText: "The map didn't load" })
  await expect(failure).toBeInViewport({ ratio: 1 })
  await expect.poll(() => findAccessibilityProblems(page)).toEqual([])
  isBlocked = false
  await failure.getByRole('button', { name: 'Reload' }).click()
  await page.getByRole('link', { name: 'Messages' }).click()
  await expect(page.getByRole('heading', { name: 'Messages' })).toBeVisible()
  await page.goBack()
  await expect(getGyms(page).first()).toBeVisible(MAP_TIMEOUT)
})
