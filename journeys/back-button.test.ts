import type { Page } from '@playwright/test'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { openWithoutHistory } from './openWithoutHistory'
import { AGREED, simulatedPath } from './simulated'

/**
 * Waits for the page that a script leads to. The page may open before the script has answered, and its answer then
 * fails.
 */
const expectToLeadTo = async (page: Page, url: string | RegExp, answer: Promise<void>) => {
  await answer.catch(() => undefined)
  await expect(page).toHaveURL(url)
}

journey(
  'the phone’s back button closes a dialog, goes back, then leaves the app',
  async ({ page, baseURL }) => {
    await openWithoutHistory(page, baseURL + simulatedPath('/clubs', 'android', AGREED))
    const press = (canGoBack: boolean) =>
      page.evaluate((canGoBack) => window.simulatedPhone!.emit('App.backButton', { canGoBack }), canGoBack)
    const isInFront = () => page.evaluate(() => window.simulatedPhone!.state.isActive)
    const signIn = page.getByText('Sign in', { exact: true })

    await signIn.click()
    await expect(page.getByRole('dialog')).toBeVisible()
    await press(false)
    await expect(page.getByRole('dialog')).toHaveCount(0)

    await page.goto('/map')
    await expect(signIn).toBeVisible()
    await expectToLeadTo(page, '/clubs', press(true))
    await expect(signIn).toBeVisible()
    expect(await isInFront()).toBe(true)

    await press(false)
    await expect.poll(isInFront).toBe(false)
  },
)

journey(
  'a game’s back button closes a notice, goes back, then returns to the game',
  async ({ page, baseURL, backend, signIn, expectedErrors }) => {
    expectedErrors.push(/403/, /network error/, /Sorry, something went wrong/, /brought no data/)
    await signIn('bruno')
    await openWithoutHistory(page, baseURL + simulatedPath('/clubs', 'LMR', {}))
    const press = (canGoBack: boolean) =>
      page.evaluate((canGoBack) => window.simulatedGame!.emit('androidBackButton', { canGoBack }), canGoBack)
    const isOpen = () => page.evaluate(() => window.simulatedGame!.isOpen)
    await expect(page.getByRole('link', { name: 'Bruno Okafor' })).toBeVisible()

    // The app has to learn of the suspension from a refused request. A push would make it reload the page.
    await expectSubscribed(backend, 'bruno')
    backend.control.disturbConnections({ person: 'bruno', isSilent: true })
    backend.control.changePerson('bruno', { suspension: { until: '2099-01-01' } })
    await page.evaluate(() => window.simulatedGame!.emit('navigate', '/map'))
    await expect(page.getByRole('dialog')).toBeVisible()
    await press(false)
    await expect(page.getByRole('dialog')).toHaveCount(0)
    // A map that has loaded by now adds its position.
    await expect(page).toHaveURL(/\/map(\?|$)/)

    await press(true)
    await expect(page).toHaveURL('/clubs')
    expect(await isOpen()).toBe(true)
    await press(false)
    await expect.poll(isOpen).toBe(false)
  },
)
