import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { touchDown, untilGesturesLoaded } from './touch'

/** The position of the top edge of a drawer that covers this share of the screen. */
const getEdge = (share: number) => 844 - Math.floor(844 * share)
const INITIAL = getEdge(0.55)
const EXPANDED = getEdge(0.85)

const getTop = (page: Page) => async () =>
  Math.round((await page.getByRole('dialog').boundingBox())?.y ?? 844)

const getList = (page: Page) => page.locator('[role=dialog] > div > div', { hasText: 'Gyms near you' })
const getScroll = (page: Page) => () => getList(page).evaluate((list) => list.scrollTop)

const openDrawer = async (page: Page, name: string, edge: number) => {
  await page.goto('/gallery?only=Drawer')
  await page.getByRole('button', { name }).click()
  await expect.poll(getTop(page)).toBe(edge)
  await untilGesturesLoaded(page)
}

const drag = async (page: Page, from: number, distance: number) => {
  const finger = await touchDown(page.locator('body'), [195, from])
  await finger.move(2, distance)
  await page.waitForTimeout(100)
  await finger.lift()
}

journey('a finger scrolls a drawer’s list, and moves the drawer from the list’s top', async ({ page }) => {
  await openDrawer(page, 'A long list', INITIAL)
  await drag(page, 700, -60)
  await expect.poll(getTop(page)).toBe(INITIAL)
  await drag(page, 700, -150)
  await expect.poll(getTop(page)).toBe(EXPANDED)
  expect(await getScroll(page)()).toBe(0)

  await drag(page, 700, -300)
  await expect.poll(getScroll(page)).toBeGreaterThan(250)
  await drag(page, 400, 100)
  await expect.poll(getScroll(page)).toBeLessThan(230)
  expect(await getTop(page)()).toBe(EXPANDED)

  await getList(page).evaluate((list) => list.scrollTo(0, 0))
  await drag(page, 400, 250)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

journey('a list scrolls at once in a drawer that can’t be pulled higher', async ({ page }) => {
  await openDrawer(page, 'A list under a title', getEdge(0.9))
  const list = page.locator('[data-attr-ui-drawer-scroll-parent]')
  await drag(page, 700, -200)
  await expect.poll(() => list.evaluate((element) => element.scrollTop)).toBeGreaterThan(100)
})

journey('a finger in the list does not move a drawer that only its title moves', async ({ page }) => {
  await openDrawer(page, 'Moved by its title alone', getEdge(0.65))
  await drag(page, 500, 200)
  await expect.poll(getTop(page)).toBe(getEdge(0.65))
  await drag(page, getEdge(0.65) + 25, 150)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

journey('a drawer can be used by keyboard, and a mouse that drags it clicks nothing', async ({ page }) => {
  await openDrawer(page, 'A long list', INITIAL)
  await page.getByRole('button', { name: 'Gym 3', exact: true }).focus()
  await page.keyboard.press('Tab')
  expect(await getTop(page)()).toBe(INITIAL)
  for (let row = 0; row < 8; row++) await page.keyboard.press('Tab')
  await expect.poll(getTop(page)).toBe(EXPANDED)

  await page.evaluate(() =>
    document.addEventListener('click', () => document.body.setAttribute('data-clicked', '')),
  )
  await page.mouse.move(195, 400)
  await page.mouse.wheel(0, -2000)
  await expect.poll(getScroll(page)).toBe(0)
  await page.mouse.down()
  await page.mouse.move(195, 480, { steps: 8 })
  await page.mouse.up()
  await expect.poll(getTop(page)).toBe(EXPANDED)
  await expect(page.locator('[data-clicked]')).toHaveCount(0)

  await page.keyboard.press('Escape')
  await expect(page.getByRole('button', { name: 'A long list' })).toBeFocused()
})

journey('the page can still be used beside a drawer without a backdrop', async ({ page }) => {
  await openDrawer(page, 'Low, without a backdrop', getEdge(0.3))
  const strip = page.getByRole('button', { name: 'Show more' })
  await strip.focus()
  await page.keyboard.press('Enter')
  await expect.poll(getTop(page)).toBe(EXPANDED)
  await page.keyboard.press('Enter')
  await expect.poll(getTop(page)).toBe(844 - 64)
  await expect(strip).toBeFocused()
  await page.getByRole('button', { name: 'Low, without a backdrop' }).click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
})
