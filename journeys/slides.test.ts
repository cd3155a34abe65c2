import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { touchDown, untilGesturesLoaded } from './touch'

journey.beforeEach(({ page }) => page.goto('/gallery?only=Slides'))

const getPhone = (page: Page) => page.locator('#Slides [class*=phone]')
const heading = (page: Page, name: string) => getPhone(page).getByRole('heading', { name })

async function openThree(page: Page) {
  const phone = getPhone(page)
  await phone.getByRole('button', { name: 'Place 30', exact: true }).click()
  await phone.getByRole('textbox').fill('My bench')
  await phone.getByRole('button', { name: 'Streets near it' }).click()
  await phone.getByRole('button', { name: 'Street 30' }).click()
  await expect(heading(page, 'A street')).toBeInViewport({ ratio: 1 })
  // The clicks have scrolled the gallery only as far as each needed, but drags begin farther down.
  await phone.scrollIntoViewIfNeeded()
  await expect(phone.locator('[data-moving]')).toHaveCount(0)
  await untilGesturesLoaded(page)
}

/** Does what the phone's back button does: the newest layer handles it. */
const pressBack = (page: Page) =>
  page.evaluate(() => {
    const handlers: ((next: () => void) => void)[] = []
    const register = (_: number, handler: () => void) => handlers.push(handler)
    document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }))
    handlers.at(-1)?.(() => {})
  })

const drag = async (page: Page, distance: number) => {
  const finger = await touchDown(getPhone(page), [20, 300])
  await finger.move(distance, 4)
  return finger
}

journey('a finger pushes slides back one by one, and the page below is as it was', async ({ page }) => {
  await openThree(page)

  const getLeft = () => heading(page, 'A street').evaluate((element) => element.getBoundingClientRect().left)
  const rest = await getLeft()
  const finger = await drag(page, 90)
  await expect.poll(getLeft).toBe(rest + 90)
  await finger.lift()
  await expect.poll(getLeft).toBe(rest)

  await (await drag(page, 130)).lift()
  await expect(heading(page, 'A street')).toHaveCount(0)
  await expect(getPhone(page).getByRole('button', { name: 'Street 30' })).toBeInViewport()
  await expect(getPhone(page).getByRole('button', { name: 'Street 30' })).toBeFocused()

  await pressBack(page)
  await expect(getPhone(page).getByRole('textbox')).toHaveValue('My bench')
  await expect(heading(page, 'Streets')).toHaveCount(0)
  await expect(getPhone(page).getByRole('button', { name: 'Streets near it' })).toBeFocused()

  await (await drag(page, 130)).lift()
  await expect(getPhone(page).getByRole('button', { name: 'Place 30', exact: true })).toBeFocused()
  await expect(getPhone(page).getByRole('button', { name: 'Place 30', exact: true })).toBeInViewport()
})

journey('a finger catches a moving slide, and drags it from there', async ({ page }) => {
  await openThree(page)
  const getLeft = () => heading(page, 'A street').evaluate((element) => element.getBoundingClientRect().left)
  const rest = await getLeft()
  const finger = await drag(page, 90)
  await expect.poll(getLeft).toBe(rest + 90)

  // Stops the animation that moves the slide back soon after its start.
  await page.clock.install()
  await page.clock.pauseAt(Date.now() + 60_000)
  await page.evaluate(() => {
    const animate = Element.prototype.animate
    Element.prototype.animate = function (...move) {
      const animation = animate.apply(this, move)
      animation.pause()
      animation.currentTime = 60
      return animation
    }
  })
  await finger.lift()
  await expect.poll(getLeft).toBeLessThan(rest + 90)
  const onTheWay = await getLeft()
  expect(onTheWay).toBeGreaterThan(rest)

  const second = await touchDown(getPhone(page), [200, 300])
  // The clock also stops the frames, and each frame handles only the first move since the one before.
  for (const distance of [30, 40]) {
    await second.move(distance, 4)
    await page.clock.runFor(100)
  }
  expect(await getLeft()).toBeGreaterThan(onTheWay + 30)
  expect(await getLeft()).toBeLessThan(onTheWay + 41)
})

journey('a mouse drags a slide back without clicking anything on it', async ({ page }) => {
  await openThree(page)
  await pressBack(page)
  await expect(heading(page, 'A street')).toHaveCount(0)
  const { x, y } = (await getPhone(page).boundingBox())!
  await page.mouse.move(x + 200, y + 300)
  await page.mouse.down()
  await page.mouse.move(x + 330, y + 302, { steps: 5 })
  await page.mouse.up()
  await expect(heading(page, 'Streets')).toHaveCount(0)
  await expect(heading(page, 'A place')).toBeInViewport({ ratio: 1 })
  await expect(heading(page, 'A street')).toHaveCount(0)
})
