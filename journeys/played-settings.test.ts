import { readFile } from 'node:fs/promises'
import type { Page } from '@playwright/test'
import { expect, journey } from './journey'
import { openInGame, openOnPhone } from './played'

/** Asks the phone runtime in the page, which not every screen loads by itself. */
async function withPhoneRuntime<Answer>(page: Page, ask: (runtime: PhoneRuntime) => Answer) {
  await page.evaluate(await readFile('node_modules/@capacitor/core/dist/capacitor.js', 'utf8'))
  return (await page.evaluateHandle<PhoneRuntime>('capacitorExports')).evaluate(ask)
}
type PhoneRuntime = typeof import('@capacitor/core')

const getPlatform = ({ Capacitor }: PhoneRuntime) => Capacitor.getPlatform()

journey('the page runs on the same phone until another setting is chosen', async ({ page }) => {
  await openOnPhone(page, 'ios', { permissions: { camera: 'denied' } }, '/clubs?name=a%2Bb')
  await expect(page).toHaveURL('/clubs?name=a%2Bb')
  expect(await withPhoneRuntime(page, getPlatform)).toBe('ios')
  await withPhoneRuntime(page, ({ registerPlugin }) =>
    registerPlugin<{ set(entry: object): Promise<void> }>('Preferences').set({ key: 'seen', value: 'yes' }),
  )

  await page.goto('/')
  expect(await page.evaluate(() => window.playedPhone!.state)).toMatchObject({
    permissions: { camera: 'denied', geolocation: 'prompt' },
    preferences: { seen: 'yes' },
  })

  await page.goto('/?play=none')
  await expect(page).toHaveURL('/')
  expect(await withPhoneRuntime(page, getPlatform)).toBe('web')
})

journey('the page runs inside a game, also after a reload', async ({ page }) => {
  await openInGame(page, 'GRIMH', { host: 'ios' }, '/clubs?name=a%2Bb')
  await page.reload()
  await expect(page).toHaveURL('/clubs?name=a%2Bb')
  expect(await page.evaluate(() => window.playedGame!.calls)).toMatchObject([
    { action: 'locationChange', parameters: { url: '/clubs?name=a%2Bb' } },
  ])
  expect(await withPhoneRuntime(page, getPlatform)).toBe('web')
})
