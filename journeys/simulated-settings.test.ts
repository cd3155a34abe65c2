import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { openInGame, openOnPhone } from './simulated'

/** The platform on which the app runs, as detected by the phone runtime when it was loaded. */
async function getPlatform(page: Page) {
  // The simulated phone provides a part of `Capacitor`, and the runtime adds the rest.
  await page.waitForFunction(() => 'getPlatform' in ((window as { Capacitor?: object }).Capacitor ?? {}))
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

journey('inside a game on an iPhone, the app does not take itself for the phone app', async ({ page }) => {
  await openInGame(page, 'LMR', { host: 'ios' }, '/clubs?name=a%2Bb')
  // The phone runtime must not take the game's message handlers for those of a phone.
  expect(await getPlatform(page)).toBe('web')

  await page.reload()
  expect(await getPlatform(page)).toBe('web')
  await expect(page).toHaveURL('/clubs?name=a%2Bb')
  await expect
    .poll(() => page.evaluate(() => window.simulatedGame!.calls))
    .toMatchObject([{ action: 'locationChange', parameters: { url: '/clubs?name=a%2Bb' } }])
})
