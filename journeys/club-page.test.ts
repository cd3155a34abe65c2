import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { openInGame, openOnPhone, phoneOf, pressBack } from './simulated'
import { putFinger } from './touch'

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true })

journey.describe('on a phone', () => {
  journey.use({ hasTouch: true, viewport: { width: 390, height: 844 } })

  journey(
    'a swipe or a back press closes only the group’s page, and the next one leads further back',
    async ({ page, backend }) => {
      await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/messages')
      await page.getByRole('link', { name: 'Groups' }).click()
      const group = page.getByRole('button', { name: 'Portal Keepers' })
      const coveredTabs = page.locator('[inert] nav')

      await group.click()
      await expect(page).toHaveURL('/clubs/portal-keepers/feed')
      await expect(heading(page, 'Meetups')).toBeVisible()
      await expect(coveredTabs).toHaveCount(1)
      await expect(page.getByText('No meetups yet')).toBeInViewport()
      const finger = await putFinger(page.getByText('No meetups yet'), [5, 5])
      await finger.move(250, 0)
      await finger.lift()
      await expect(page).toHaveURL('/clubs')
      await expect(coveredTabs).toHaveCount(0)

      await group.click()
      await expect(heading(page, 'Meetups')).toBeVisible()
      await pressBack(page)
      await expect(page).toHaveURL('/clubs')
      await pressBack(page)
      await expect(heading(page, 'Messages')).toBeVisible()
    },
  )
})

journey(
  'a link leads to a group’s page, and whoever joins finds the group in their list',
  async ({ page, openApp }) => {
    await openApp('/clubs?clubId=lantern-society')
    await page.getByRole('button', { name: 'Join', exact: true }).click()
    await expect(page.getByText('66 members')).toBeVisible()
    await expect(page.getByRole('button', { name: 'Join', exact: true })).toHaveCount(0)
    await page.getByRole('button', { name: 'Back' }).click()
    await expect(page).toHaveURL(/\/map/)
    // The tab still shows the group's page over the list.
    await page.getByRole('link', { name: 'Groups' }).click()
    await page.getByRole('button', { name: 'Back' }).click()
    await expect(page).toHaveURL('/clubs')
    await expect(page.getByRole('button', { name: 'Lantern Society' })).toBeVisible()
  },
)

journey('inside Grimhollow, the address of a group leads to its page, too', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'GRIMH', {}, '/experience/clubs/lantern-society')
  await expect(page.getByText('65 members')).toBeVisible()
  await expect(page.getByRole('button', { name: 'Join', exact: true })).toBeVisible()
})
