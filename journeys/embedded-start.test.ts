import { expect, journey } from './journey'
import { openInGame } from './played'

journey('inside a game on an iPhone the app does not take itself for the phone app', async ({ page }) => {
  await openInGame(page, 'MRL', { host: 'ios' }, '/activity-center?name=a%26b')

  // The phone runtime makes up its mind when it is loaded, and the game's message handlers look like the phone's.
  const runtime = await page.waitForFunction(
    () => (window as { Capacitor?: { getPlatform(): string } }).Capacitor,
  )
  expect(await runtime.evaluate((capacitor) => capacitor?.getPlatform())).toBe('web')

  await expect(page).toHaveURL('/activity-center?name=a%26b')
  expect(await page.evaluate(() => window.playedGame?.calls[0])).toMatchObject({
    action: 'locationChange',
    parameters: { url: '/activity-center?name=a%26b' },
  })
})
