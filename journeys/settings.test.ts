import type { Page } from '@playwright/test'
import { button } from './button'
import { expect, journey } from './journey'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'
import { openInGame, openOnPhone, phoneOf, pressBack } from './simulated'

/** The panes, each with a text that it shows once its data has loaded. */
const PANES = {
  'Push Notifications': 'Someone likes my post',
  Connections: 'ada.f',
  'Email Notifications': 'For events, offers, and updates',
  'Blocked Users': 'Dev Nair',
  'Friend Suggestions': 'Include me in others’ friend suggestions',
  Legal: 'Terms of Service',
  Preferences: 'Ask to share with friends after you RSVP to a meetup',
  Experiments: 'Fast Map Renderer',
  'Manage Account': 'Once your Quillmar account is deleted',
}

/** The texts that extend beyond the screen's edge. */
const findCutOff = (page: Page) =>
  page
    .locator(':not([inert], [inert] *)')
    .filter({ hasText: /./ })
    .evaluateAll((parts) =>
      parts.filter((part) => part.getBoundingClientRect().right > innerWidth).map((part) => part.textContent),
    )

journey(
  'every pane works by keyboard, with large letters on a small phone, and once the network is back',
  async ({ page, context, backend, openApp, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    backend.control.changePerson('ada', { featureFlags: ['experiments'] })
    await page.setViewportSize({ width: 320, height: 568 })
    await openApp('/user/settings')
    await page.addStyleTag({ content: 'html { font-size: 200% }' })
    await expect(button(page, 'Log Out')).toBeAttached()
    await page.waitForLoadState('networkidle')

    for (const [pane, text] of Object.entries(PANES)) {
      await context.setOffline(true)
      await button(page, pane).press('Enter')
      await expect(page.locator('h1:not([inert] *)')).toBeFocused()
      const content = page.locator(':not([inert] *)').getByText(text)
      await expect(content.or(page.getByText('You are offline'))).toBeVisible()
      await context.setOffline(false)
      await expect(content).toBeVisible()
      await expect.poll(() => findCutOff(page)).toEqual([])
      await page.keyboard.press('Escape')
      await expect(button(page, pane)).toBeFocused()
    }

    await button(page, 'Preferences').press('Enter')
    await expect(page.getByRole('switch')).toBeInViewport({ ratio: 1 })
    await page.keyboard.press('Tab')
    await page.keyboard.press('Space')
    await expect(page.getByRole('switch')).not.toBeChecked()
  },
)

journey('the phone app asks for missing permissions above the settings', async ({ page, backend }) => {
  const phone = { ...phoneOf(backend, 'ada'), consent: 'denied' } as const
  await openOnPhone(page, 'ios', phone, '/user/settings')
  await expect(button(page, 'Enable Background Location')).toBeVisible()
  await button(page, /Get notified/).click()
  await page.evaluate(() => window.simulatedPhone!.arrange({ consent: 'granted' }))
  await page.getByRole('dialog').getByRole('button', { name: 'Take me to settings' }).click()
  await expect(button(page, /Get notified/)).toHaveCount(0)
  await expect(button(page, 'Enable Background Location')).toBeVisible()
})

journey('the settings follow their address and the phone’s back button', async ({ page, backend }) => {
  backend.control.changePerson('bruno', { featureFlags: ['app_manual_update'] })
  await openOnPhone(page, 'android', phoneOf(backend, 'bruno'), '/user/settings')
  await expect(button(page, 'Update App')).toBeVisible()
  await button(page, 'Manage Account').click()
  await expect(button(page, 'Delete Account')).toBeVisible()
  await pressBack(page)
  await expect(button(page, 'Delete Account')).toHaveCount(0)
  await expect(page).toHaveURL('/user/settings')
  await pressBack(page)
  await expect(page).toHaveURL('/user')
  await button(page, 'Settings').click()
  await expect(button(page, 'Log Out')).toBeVisible()
})

journey(
  'notifications have the same settings behind the bell and in the profile, and the phone’s reminders follow them',
  async ({ page, backend }) => {
    const permissions = { notifications: 'granted', backgroundLocation: 'granted' } as const
    await openOnPhone(page, 'android', { ...phoneOf(backend, 'ada'), permissions }, '/notifications')
    const reminders = page
      .getByRole('switch', { name: 'Meetup check-in reminder upon arrival' })
      .and(page.locator(':not([inert] *)'))
    const remindsOfMeetups = () =>
      page.evaluate(() => window.simulatedPhone!.state.meetupCheckInNotifications)
    await expect.poll(remindsOfMeetups).toBe(true)

    await button(page, 'Notification Settings').tap()
    await reminders.tap()
    await expect.poll(remindsOfMeetups).toBe(false)
    await button(page, 'background location').tap()
    await expect(page.getByRole('dialog')).toBeVisible()
    await pressBack(page)
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(reminders).toBeVisible()
    await pressBack(page)
    await expect(button(page, 'Notification Settings')).toBeVisible()

    await page.getByRole('link', { name: 'Ada Fernsby' }).tap()
    await button(page, 'Settings').tap()
    await button(page, 'Push Notifications').tap()
    await expect(reminders).not.toBeChecked()
    await reminders.tap()
    await pressBack(page)
    await expect(button(page, 'Push Notifications')).toBeVisible()
    await expect.poll(remindsOfMeetups).toBe(true)
    await pressBack(page)
    await expect(page).toHaveURL('/user')
  },
)

journey('inside a game, there is no account to manage', async ({ page, signIn }) => {
  await signIn('ada')
  await openInGame(page, 'LMR', {}, '/user')
  await expect(page.getByText('@ada')).toBeVisible()
  await button(page, 'Settings').click()
  await expect(button(page, 'Email Notifications')).toBeVisible()
  await expect(button(page, 'Manage Account')).toHaveCount(0)
})

journey('in high contrast, a switch shows whether it is on', async ({ page, openApp }) => {
  await page.emulateMedia({ forcedColors: 'active', reducedMotion: 'reduce' })
  await openApp('/user/settings')
  await button(page, 'Preferences').click()
  const preference = page.getByRole('switch')
  await preference.tap()
  await expect(preference).not.toBeChecked()
  const off = await preference.screenshot()
  await preference.tap()
  await expect.poll(async () => off.equals(await preference.screenshot())).toBe(false)
})
