import type { Page } from '@playwright/test'
import { button } from '../button'
import { findAccessibilityProblems } from '../findAccessibilityProblems'
import { expect, journey } from '../journey'
import { getMyMeetupsPath } from './getMyMeetupsPath'
import { IN_TOWN } from './IN_TOWN'

journey.use(IN_TOWN)

/** Scrolls to the picnic's card, since its buttons appear only once it is in view. */
async function showPicnic(page: Page) {
  const picnic = page.locator('[data-test-name="Sunday picnic"]')
  await picnic.scrollIntoViewIfNeeded()
  return picnic
}

journey('people look through all guests of a meetup, and find some by name', async ({ page, openApp }) => {
  await openApp(getMyMeetupsPath())
  await (await showPicnic(page)).getByRole('button', { name: '119 Going' }).click()
  await expect(page.getByText('Amina Adeyemi')).toBeVisible()
  await page.mouse.move(200, 500)
  await expect(async () => {
    await page.mouse.wheel(0, 3000)
    await expect(page.getByText('@dev-nair')).toBeInViewport({ timeout: 100 })
  }).toPass()
  await page.getByPlaceholder('Search').fill('nair')
  await expect(page.getByText('Kavya Nair')).toBeInViewport()
  await expect(page.getByText('Host', { exact: true })).toHaveCount(0)
})

journey(
  'somebody copies the link to a meetup, and shares it in a conversation that a search finds',
  async ({ page, context, backend, openApp }) => {
    await context.grantPermissions(['clipboard-read', 'clipboard-write'])
    await openApp(getMyMeetupsPath())
    await (await showPicnic(page)).getByRole('button', { name: 'More options' }).click()
    await button(page, 'Share').click()
    await button(page, 'Copy Link').click()
    await expect(page.getByText('COPIED')).toBeVisible()
    expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/\/e\/sunday-picnic$/)

    await expect(page.getByText('Lake crew')).toBeVisible()
    await page.getByPlaceholder('Search').fill('walk')
    await expect(page.getByText('Lake crew')).toHaveCount(0)
    await page.getByText('Sunday walkers', { exact: true }).click()
    await expect(page.getByText('Sunday walkers selected')).toBeVisible()
    await expect.poll(() => findAccessibilityProblems(page)).toEqual([])
    await button(page, 'Send').click()
    await expect(page).toHaveURL('/messages/channel/sunday-walkers')
    await expect(page.getByRole('dialog')).toHaveCount(0)
    expect(backend.control.getReceived('ShareEventMutation')).toHaveLength(1)
  },
)
