import type { Page } from '@playwright/test'
import { awaitToast } from './awaitToast'
import { followRequests } from './followRequests'
import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'
import { touchDown } from './touch'

const QUERY = 'DefaultActivityCenterQR_page_Query'

journey.use({ permissions: ['geolocation'], geolocation: { latitude: 51.5007, longitude: -0.1246 } })

const getInfo = (page: Page) => page.getByText(/\d+ activities/)
const getSettings = (page: Page) => page.getByRole('button', { name: 'Morletta Notifications' })

async function goToObrinth(page: Page) {
  await page
    .getByRole('navigation')
    .getByRole('button', { name: /Morletta/ })
    .click()
  await page.getByRole('button', { name: 'Obrinth' }).click()
  await expect(page).toHaveURL('/activity-center/obrinth')
}

journey(
  'a pull refreshes the list, until the person goes to another channel',
  async ({ page, backend, expectedErrors }) => {
    const permissions = { geolocation: 'granted' } as const
    await page.clock.install()
    await openOnPhone(
      page,
      'android',
      { ...phoneOf(backend, 'ada'), permissions },
      '/activity-center/morletta',
    )
    await expect(getInfo(page)).toBeVisible()
    const countAsked = () => backend.control.getReceived(QUERY).length
    const countImpacts = () =>
      page.evaluate(
        () => window.simulatedPhone!.calls.filter(({ method }) => method === 'Haptics.impact').length,
      )
    const pull = async () => {
      const finger = await touchDown(page.locator('main'), [200, 200])
      await finger.move(0, 240)
      await finger.lift()
    }

    const host = page.locator('[data-test-name="Harbour walk"]').getByRole('button', { name: 'Bruno Okafor' })
    await expect(host).toBeVisible()
    backend.data.meetups.known.get('harbour-walk')!.answers.delete('bruno')
    await pull()
    await expect.poll(countImpacts).toBe(2)
    expect(countAsked()).toBe(2)
    await expect(getInfo(page)).toBeVisible()
    await expect(host).toHaveCount(0)

    expectedErrors.push(/500/, new RegExp(QUERY))
    await page.clock.fastForward(3000)
    backend.control.answer(QUERY, { status: 500 })
    const failure = awaitToast(page, 'Looks like something went wrong.')
    await pull()
    await failure
    await expect.poll(countImpacts).toBe(4)
    await expect(getInfo(page)).toBeVisible()

    await page.clock.fastForward(3000)
    const release = backend.control.hold(QUERY)
    await pull()
    await expect.poll(countAsked).toBe(4)
    await goToObrinth(page)
    await expect(getInfo(page)).toBeVisible()
    release()
    await page.waitForTimeout(1000)
    expect(await countImpacts()).toBe(5)
  },
)

journey('a response that can’t be drawn is requested again', async ({ page, openApp, expectedErrors }) => {
  expectedErrors.push(/primitive value/)
  let isBroken = true
  await page.route('**/graphql', async (route) => {
    if (!isBroken || !route.request().postData()?.includes(QUERY)) return route.fallback()
    isBroken = false
    const response = await route.fetch()
    const json = await response.json()
    const nothing = { valueOf: null, toString: null }
    for (const friends of json.data.me.friendCount.perGameFriendCounts) friends.count = nothing
    return route.fulfill({ response, json })
  })
  await openApp()
  await page.getByRole('button', { name: 'Retry' }).click()
  await expect(getInfo(page)).toBeVisible()
})

journey('a slide covers the list, and can be reopened while it is closing', async ({ page, openApp }) => {
  await openApp()
  const title = page.getByRole('heading', { name: 'Morletta Notifications' })
  const toggle = page.getByRole('button', { name: 'Map', exact: true })
  const isOnTop = () => toggle.evaluate((toggle) => toggle.contains(document.elementFromPoint(50, 30)))
  await expect.poll(isOnTop).toBe(true)
  await getSettings(page).press('Enter')
  await expect(title).toBeInViewport({ ratio: 1 })
  await expect.poll(isOnTop).toBe(false)
  await page.getByRole('button', { name: 'Back', exact: true }).press('Enter')
  await expect(getSettings(page)).toBeFocused()
  await page.keyboard.press('Enter')
  await page.waitForTimeout(1000)
  await expect(title).toBeInViewport({ ratio: 1 })
})

journey('the picture’s colours also show where a canvas can’t blur', async ({ page, openApp }) => {
  await page.addInitScript(() => {
    delete (CanvasRenderingContext2D.prototype as { filter?: string }).filter
  })
  await openApp()
  const readColours = () =>
    page.locator('header canvas').evaluate((canvas: HTMLCanvasElement) => {
      const { data } = canvas.getContext('2d')!.getImageData(0, 0, 1, canvas.height)
      return { alpha: data[3], differ: data[0] !== data.at(-4) }
    })
  await expect.poll(readColours).toEqual({ alpha: 255, differ: true })
})

journey(
  'a background picture that can’t be blurred, because the browser blocks reading it, isn’t drawn sharp',
  async ({ page, openApp }) => {
    await page.addInitScript(() => {
      delete (CanvasRenderingContext2D.prototype as { filter?: string }).filter
      CanvasRenderingContext2D.prototype.getImageData = () => {
        document.documentElement.dataset.hasRefused = ''
        throw new DOMException('The canvas has been tainted', 'SecurityError')
      }
    })
    await openApp()
    await expect(page.locator('html[data-has-refused]')).toBeAttached()
    const isClear = await page.locator('header canvas').evaluate((canvas: HTMLCanvasElement) => {
      const { width, height } = canvas
      return (
        canvas.toDataURL() === Object.assign(document.createElement('canvas'), { width, height }).toDataURL()
      )
    })
    expect(isClear).toBe(true)
  },
)

journey(
  'a phone that may share its position lists each channel, and all meetups even without a connection',
  async ({ page, backend, expectedErrors }) => {
    expectedErrors.push(
      /ERR_INTERNET_DISCONNECTED/,
      /Failed to fetch/,
      /brought no data/,
      /something went wrong/,
    )
    const permissions = { geolocation: 'granted' } as const
    const untilAnswered = followRequests(page)
    await page.clock.install()
    await openOnPhone(page, 'ios', { ...phoneOf(backend, 'bruno'), permissions }, '/activity-center/morletta')
    await expect(getInfo(page)).toBeVisible()
    await expect(page.getByRole('heading', { name: 'Host a Raid' })).toBeVisible()
    // Requests that are still on their way would fail.
    await page.waitForLoadState('networkidle')
    await page.context().setOffline(true)
    await page.getByRole('button', { name: 'View all' }).first().click()
    await expect(page.getByText('created a meetup').first()).toBeInViewport()
    await page.getByRole('button', { name: 'Back', exact: true }).click()
    const reconnected = page.waitForEvent('websocket')
    await page.context().setOffline(false)
    await reconnected

    await untilAnswered()
    await page.clock.fastForward(6000)
    await goToObrinth(page)
    await expect(getInfo(page)).toBeVisible()
  },
)

journey(
  'on a low screen the hero is low, and the list appears where its placeholders were',
  async ({ page, backend, openApp }) => {
    await page.setViewportSize({ width: 844, height: 390 })
    let arrive = () => {}
    backend.control.answer(QUERY, { after: new Promise((resolve) => (arrive = resolve)) })
    await openApp('/activity-center/morletta')
    await expect.poll(() => backend.control.getReceived(QUERY).length).toBe(1)
    const loading = '[data-test-id="ActivityCenterLoadingId"]'
    await expect(page.locator(loading)).toBeVisible()
    // In one step, because the placeholder is replaced while the page's code loads.
    const place = await page.evaluate(
      (loading) => document.querySelector(loading)!.getBoundingClientRect().y,
      loading,
    )
    arrive()
    const second = page.getByRole('heading', { name: 'Happening Soon' })
    // The first section's cards grow once their guests have loaded.
    await expect(page.getByText('19 Going').first()).toBeVisible()
    await expect.poll(async () => Math.abs((await second.boundingBox())!.y - place)).toBeLessThan(5)
    expect((await page.locator('main header').first().boundingBox())!.height).toBeLessThanOrEqual(390 / 3)
  },
)

journey('a focused element is neither behind the tab bar nor beyond the edge', async ({ page, openApp }) => {
  await openApp()
  await expect(page.getByRole('heading', { name: 'Nearby Groups' })).toBeAttached()
  const viewGroups = page.getByRole('button', { name: 'View all' }).last()
  // Browsers don't scroll to something that is in view, even if the bar covers it.
  await viewGroups.evaluate((button) => {
    button.scrollIntoView(false)
    button.focus()
  })
  const bar = (await page.getByRole('navigation').boundingBox())!
  const { y, height } = (await viewGroups.boundingBox())!
  expect(y + height).toBeLessThan(bar.y)

  const row = page.getByRole('list', { name: 'My Meetups' })
  await row.getByRole('button', { name: 'Council of the Night Owls' }).focus()
  const viewMore = row.getByRole('button', { name: 'View more' })
  await viewMore.focus()
  await expect(viewMore).toBeInViewport({ ratio: 1 })
})
