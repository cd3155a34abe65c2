import { readFile } from 'node:fs/promises'
import { expect, journey } from './journey'
import { openInGame } from './played'

journey('inside a game on an iPhone the app does not take itself for the phone app', async ({ page }) => {
  await openInGame(page, 'MRL', { host: 'ios' }, '/activity-center?name=a%26b')
  await expect(page.locator('#root')).not.toBeEmpty()

  // The phone runtime settles its platform once, when it is evaluated, and a game's message handlers look like
  // the phone's. Where the first screen did without the runtime, it is evaluated now.
  const runtime = await readFile('node_modules/@capacitor/core/dist/capacitor.js', 'utf8')
  const platform = await page.evaluate(`if (!window.Capacitor) {${runtime}\n} window.Capacitor.getPlatform()`)
  expect(platform).toBe('web')

  await expect(page).toHaveURL('/activity-center?name=a%26b')
  expect(await page.evaluate(() => window.playedGame?.calls[0])).toMatchObject({
    action: 'locationChange',
    parameters: { url: '/activity-center?name=a%26b' },
  })
})
