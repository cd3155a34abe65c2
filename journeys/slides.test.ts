import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { putFinger } from './touch'

journey.beforeEach(async ({ page, expectedErrors }) => {
  expectedErrors.push(/always fails/, /404/)
  await page.goto('/gallery#Slides')
})

const getPhone = (page: Page) => page.locator('[data-test-id=slides]')
const heading = (page: Page, name: string) => getPhone(page).getByRole('heading', { name })

async function openThree(page: Page) {
  const phone = getPhone(page)
  await phone.getByRole('button', { name: 'Place 30', exact: true }).click()
  await phone.getByRole('textbox').fill('My bench')
  await phone.getByRole('button', { name: 'Streets near it' }).click()
  await phone.getByRole('button', { name: 'Street 30' }).click()
  await expect(heading(page, 'A street')).toBeInViewport({ ratio: 1 })
}

/** As the app does when the phone's button is pressed: the newest layer answers. */
const pressBack = (page: Page) =>
  page.evaluate(() => {
    const handlers: ((next: () => void) => void)[] = []
    const register = (_: number, handler: () => void) => handlers.push(handler)
    document.dispatchEvent(new CustomEvent('ionBackButton', { detail: { register } }))
    handlers.at(-1)?.(() => {})
  })

const drag = async (page: Page, distance: number) => {
  const finger = await putFinger(getPhone(page), [20, 300])
  await finger.move(distance, 4)
  return finger
}

journey('a finger pushes slides back one by one, and what was below is as it was', async ({ page }) => {
  await openThree(page)
  await page.waitForTimeout(600)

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
})
