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
      await page.getByRole('button', { name: 'Portal Keepers' }).click()
      await expect(page).toHaveURL('/clubs?clubId=portal-keepers')
      const meetups = page.getByRole('button', { name: 'Meetups', exact: true }).first()
      const coveredTabs = page.locator('[inert] nav')

      await meetups.click()
      await expect(page).toHaveURL('/clubs/portal-keepers/feed')
      await expect(heading(page, 'Meetups')).toBeVisible()
      await expect(coveredTabs).toHaveCount(1)
      await expect(page.getByText('No meetups yet')).toBeInViewport()
      const finger = await putFinger(page.getByText('No meetups yet'), [5, 5])
      await finger.move(250, 0)
      await finger.lift()
      await expect(page).toHaveURL('/clubs?clubId=portal-keepers')
      await expect(coveredTabs).toHaveCount(0)

      await meetups.click()
      await expect(heading(page, 'Meetups')).toBeVisible()
      await pressBack(page)
      await expect(page).toHaveURL('/clubs?clubId=portal-keepers')
      await expect(coveredTabs).toHaveCount(0)
      await pressBack(page)
      await expect(page).toHaveURL('/clubs?clubId=beacon-lighters')
      await pressBack(page)
      await expect(heading(page, 'Messages')).toBeVisible()
    },
  )
})

const joinDialog = (page: Page) => page.getByRole('dialog', { name: 'Join Lantern Society?' })

journey(
  'a link leads to a group, and whoever joins it finds it among their own',
  async ({ page, openApp }) => {
    await openApp('/clubs?clubId=lantern-society')
    await joinDialog(page).getByRole('button', { name: 'Join', exact: true }).click()
    await page.getByRole('button', { name: 'I understand and agree' }).click()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page.getByText('66 members')).toBeVisible()
    await expect(page.locator('[data-club-id=lantern-society]')).toHaveAttribute('aria-current', 'true')
  },
)

journey('inside Grimhollow, the address of a group leads to its meetups', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'GRIMH', {}, '/experience/clubs/lantern-society')
  await expect(heading(page, 'Meetups')).toBeVisible()
  await expect(joinDialog(page)).toBeVisible()
})
