import type { Page } from '@playwright/test'
import { DRAWN } from './DRAWN'
import { expect, journey } from './journey'

const HERE = { permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0.001 } }

journey.use({ ...HERE, deviceScaleFactor: 1 })

async function openTeamUp(page: Page) {
  await page.goto('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16')
  await page.getByRole('button', { name: 'Team Up' }).click(DRAWN)
  return page.getByRole('dialog')
}

journey('two people find each other for a raid', async ({ page, backend, signIn, openSecondPage }) => {
  backend.control.changePerson('bruno', { isSuperAdmin: true })
  await signIn('ada')
  const ada = await openTeamUp(page)
  await ada.getByRole('button', { name: 'Host a Raid' }).click()
  await ada.getByRole('button', { name: 'Fennoc' }).first().click()
  await ada.getByRole('button', { name: 'Start hosting' }).click()
  await expect(ada.getByText('Finding a raid group for you')).toBeVisible()

  const other = await openSecondPage({ as: 'bruno', ...HERE })
  const bruno = await openTeamUp(other)
  await bruno.getByRole('button', { name: 'Join a Raid' }).click()
  await bruno.getByRole('button', { name: 'Send request to join' }).click()
  await ada.getByRole('button', { name: 'Accept all' }).click({ timeout: 10_000 })
  for (const open of [page, other])
    await expect(open.getByText('Tap a message')).toBeVisible({ timeout: 10_000 })
})
