import { button } from './button'
import { expect, IN_GRIMHOLLOW, journey } from './journey'

journey(
  'somebody tidies the list up by keyboard, one row after the other',
  IN_GRIMHOLLOW,
  async ({ page, openApp }) => {
    // Without animations, the dialogs are gone at once, and the rows must not take any longer.
    await page.emulateMedia({ reducedMotion: 'reduce' })
    await openApp('/messages', { as: 'mila' })
    await button(page, 'Edit').press('Enter')
    const rows = button(page, /^(Leave|Archive Conversation), /)
    const names = await rows.evaluateAll((buttons) => buttons.slice(0, 3).map((button) => button.ariaLabel!))
    await button(page, names[0]!).focus()
    for (const name of names.slice(1)) {
      await page.keyboard.press('Enter')
      await button(page, 'Confirm').press('Enter')
      await expect(button(page, name)).toBeFocused()
    }
    await page.keyboard.press('Enter')
    await page.keyboard.press('Escape')
    await expect(button(page, names[2]!)).toBeFocused()
  },
)

journey(
  'people who leave the list while they tidy it up can open conversations afterwards',
  async ({ page, openApp }) => {
    await openApp('/messages')
    await button(page, 'Edit').click()
    await page.getByRole('link', { name: 'Notifications' }).click()
    await expect(page).toHaveURL('/notifications')
    await page.goBack()
    await button(page, 'Bruno Okafor').click()
    await expect(page).toHaveURL('/messages/channel/ada-bruno')
  },
)
