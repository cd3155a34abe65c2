import type { Page } from '@playwright/test'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { expect, journey } from './journey'
import { AGREED, expectGame, openInGame, openOnPhone, phoneOf, pressBack } from './simulated'
import { tapTwice } from './touch'
import { untilDrawn } from './untilDrawn'

// Granted in advance, so that the browser shows no prompts.
journey.use({
  permissions: ['geolocation', 'notifications'],
  geolocation: { latitude: 51.5007, longitude: -0.1246 },
})

const field = (page: Page) => page.getByRole('textbox', { name: 'Tessary Explore ID' })
const title = (page: Page, name: string) => page.getByRole('dialog', { name })
/** The app's tab bar, once the page has faded in. */
const profile = (page: Page) => page.getByRole('link', { name: 'Cleo Marchetti' })

for (const platform of ['ios', 'android'] as const) {
  journey(`a newcomer goes through every step by finger on ${platform}`, async ({ page, backend }) => {
    await openOnPhone(page, platform, { ...AGREED, signInAs: 'cleo' }, '/clubs')
    await page.getByRole('button', { name: 'Sign up' }).click()
    await page.getByText('Sign Up With Google').click()
    await expect(title(page, 'First, choose your ID')).toBeVisible()
    await field(page).fill('bruno')
    await button(page, 'OK').click()
    await expect(page.getByRole('alert')).toHaveText(/is taken/)
    await field(page).fill('CleoMaps')
    await button(page, 'OK').click()

    await button(page, 'Nightjar, Friends').click()
    await title(page, 'Who can see your game profile?').getByText('Only me').click()
    await expect(button(page, 'Nightjar, Only me')).toBeVisible()
    await button(page, 'Continue').click()

    await button(page, 'Add Friend, bruno').click()
    await expect(page.getByText('Pending')).toBeVisible()
    await button(page, 'Continue').click()

    // The system's prompt sends the app to the background and back.
    await expect(title(page, 'Get notified when your friends message you')).toBeVisible()
    await page.evaluate(() => {
      window.simulatedPhone!.answer('QuillmarPushNotifications.requestPermissions', { after: 300 })
    })
    await button(page, 'Notify me').click()
    await page.evaluate(() => {
      window.simulatedPhone!.arrange({ isActive: false })
      window.simulatedPhone!.arrange({ isActive: true })
    })
    await expect(profile(page)).toBeVisible()
    await expect(page).toHaveURL('/clubs')
    const countAnswers = () =>
      backend.data.analytics.filter(({ actionType }) => actionType === 'OnboardingEvent').length
    await expect.poll(countAnswers).toBe(5)

    await page.reload()
    await expect(profile(page)).toBeVisible()
  })
}

journey('somebody who has signed in with the wrong account can choose another', async ({ page }) => {
  await openOnPhone(page, 'android', { ...AGREED, signInAs: 'cleo' }, '/clubs')
  const signIn = async () => {
    await button(page, 'Sign in').click()
    await page.getByText('Sign In With Google').click()
  }
  await signIn()
  await expect(title(page, 'First, choose your ID')).toBeVisible()
  await page.evaluate(() => window.simulatedPhone!.arrange({ signInAs: 'bruno' }))
  await button(page, 'Back').click()
  await signIn()
  await expect(page.getByRole('link', { name: 'Bruno Okafor' })).toBeVisible()
})

journey(
  'a new administrator goes through the steps on the web by keyboard',
  async ({ page, backend, openApp }) => {
    backend.control.changePerson('cleo', { isSuperAdmin: true })
    await openApp('/clubs', { as: 'cleo' })
    await expect(title(page, 'First, choose your ID')).toBeVisible()
    await field(page).focus()
    await page.keyboard.type('CleoMaps')
    await untilDrawn(page)
    await page.keyboard.press('Enter')

    await expect(title(page, 'Choose who sees the games you play')).toBeVisible()
    await expect(button(page, 'Nightjar, Friends')).toBeVisible()
    // A reload must not repeat the steps that are done.
    await button(page, 'Continue').press('Enter')
    await expect(title(page, 'Quillmar is more fun with friends!')).toBeVisible()
    await page.reload()
    await expect(title(page, 'Quillmar is more fun with friends!')).toBeVisible()
    await button(page, 'Add Friend, bruno').press('Enter')
    await expect(page.getByText('Pending')).toBeVisible()
    await expect(page.getByRole('listitem').filter({ hasText: 'bruno' })).toBeFocused()
    const suggestions = page.getByRole('checkbox', { name: 'Include me in others’ friend suggestions' })
    await suggestions.press('Space')
    await expect(suggestions).not.toBeChecked()
    await untilDrawn(page)
    await button(page, 'Continue').press('Enter')
    await button(page, 'Notify me').press('Enter')
    await expect(profile(page)).toBeVisible()
    const { accounts, friends } = backend.data
    await expect
      .poll(() => accounts.people.find(({ id }) => id === 'cleo'))
      .toMatchObject({ shouldShowNux: false })
    await expect
      .poll(() => friends.byPerson.get('cleo'))
      .toMatchObject({ isIncludeAsFriendSuggestionAllowed: false })
  },
)

journey('a hasty second tap does not answer the next step', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'cleo'))
  await field(page).fill('CleoMaps')
  // Clicks, since taps that follow each other this fast count as hasty ones.
  await button(page, 'OK').click()
  await expect(title(page, 'Choose who sees the games you play')).toBeVisible()
  await button(page, 'Continue').click()
  await expect(title(page, 'Quillmar is more fun with friends!')).toBeVisible()
  await tapTwice(button(page, 'Continue'), button(page, 'Notify me'))
  const calls = await page.evaluate(() => window.simulatedPhone!.calls.map(({ method }) => method))
  expect(calls).not.toContain('QuillmarPushNotifications.requestPermissions')
})

journey('going back from the first step leads to the landing page', async ({ page, backend }) => {
  await openOnPhone(page, 'android', phoneOf(backend, 'cleo'))
  await button(page, 'Back').click()
  await expectLandingPage(page)
})

journey('inside a game, nobody is asked for more than an id', async ({ page, backend, signIn }) => {
  await signIn('cleo')
  const list = page.getByText('Happening Soon')
  await openInGame(page, 'GRIMH', {}, '/activity-center')
  await expect(list).toBeVisible()

  const { featureFlags } = backend.data.accounts.people.find(({ id }) => id === 'cleo')!
  backend.control.changePerson('cleo', { featureFlags: [...featureFlags, 'mrl_experiment_one'] })
  await openInGame(page, 'MRL', {}, '/activity-center')
  await expect(title(page, 'First, choose your ID')).toBeVisible()
  await expect(button(page, 'Return to Morletta')).toBeVisible()
  await expect(button(page, 'Back')).toHaveCount(0)
  await pressBack(page)
  await expectGame(page)

  // The game may have only hidden the page.
  await page.evaluate(() => {
    document.documentElement.hidden = false
  })
  await field(page).fill('CleoMaps')
  await untilDrawn(page)
  await field(page).press('Enter')
  await expect(list).toBeVisible()
})
