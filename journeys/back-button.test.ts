import { button } from './button'
import { expectSubscribed } from './expectSubscribed'
import { expect, journey } from './journey'
import { openWithoutHistory } from './openWithoutHistory'
import { AGREED, simulatedPath } from './simulated'

journey(
  'the phone’s back button closes a dialog and goes back, but not to pages from before a logout',
  async ({ page, baseURL }) => {
    const phone = { ...AGREED, permissions: { geolocation: 'granted', notifications: 'granted' } } as const
    await openWithoutHistory(page, baseURL + simulatedPath('/clubs', 'android', phone))
    const press = () =>
      page.evaluate(() =>
        window.simulatedPhone!.emit('App.backButton', { canGoBack: window.history.length > 1 }),
      )
    const isInFront = () => page.evaluate(() => window.simulatedPhone!.state.isActive)
    const profile = page.getByRole('link', { name: 'Ada Fernsby' })

    await button(page, 'Sign in').click()
    await expect(page.getByRole('dialog')).toBeVisible()
    await press()
    await expect(page.getByRole('dialog')).toHaveCount(0)

    await button(page, 'Sign in').click()
    await page.getByText('Sign In With Google').click()
    await profile.click()
    await expect(page).toHaveURL('/user')
    await press()
    await expect(page).toHaveURL('/clubs')
    expect(await isInFront()).toBe(true)

    await profile.click()
    await button(page, 'Settings').click()
    await button(page, 'Log Out').click()
    await button(page, 'Log out').click()
    await button(page, 'Sign in').click()
    await page.getByText('Sign In With Google').click()
    await expect(profile).toBeVisible()
    await press()
    await expect.poll(isInFront).toBe(false)
    await expect(profile).toBeVisible()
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
