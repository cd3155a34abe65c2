import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { openInGame, openOnPhone } from './simulated'

/** What the page takes itself for: the phone runtime settles that once, when the app loads it. */
async function getPlatform(page: Page) {
  await expect(page.getByRole('heading', { name: 'Quillmar' })).toBeVisible()
  return page.evaluate('Capacitor.getPlatform()')
}

journey('the page runs on the same phone until another setting is chosen', async ({ page }) => {
  await openOnPhone(page, 'ios', { permissions: { camera: 'denied' } }, '/clubs?name=a%2Bb')
  await expect(page).toHaveURL('/clubs?name=a%2Bb')
  expect(await getPlatform(page)).toBe('ios')
  await page.evaluate('Capacitor.Plugins.Preferences.set({ key: "seen", value: "yes" })')

  await page.goto('/')
  expect(await page.evaluate(() => window.simulatedPhone!.state)).toMatchObject({
    permissions: { camera: 'denied', geolocation: 'prompt' },
    preferences: { seen: 'yes' },
  })

  await page.goto('/?simulate=none')
  await expect(page).toHaveURL('/')
  expect(await getPlatform(page)).toBe('web')
})

journey('inside a game on an iPhone the app does not take itself for the phone app', async ({ page }) => {
  await openInGame(page, 'GRIMH', { host: 'ios' }, '/clubs?name=a%2Bb')
  // A game's message handlers look like the phone's.
  expect(await getPlatform(page)).toBe('web')

  await page.reload()
  expect(await getPlatform(page)).toBe('web')
  await expect(page).toHaveURL('/clubs?name=a%2Bb')
  expect(await page.evaluate(() => window.simulatedGame!.calls)).toMatchObject([
    { action: 'locationChange', parameters: { url: '/clubs?name=a%2Bb' } },
  ])
})
