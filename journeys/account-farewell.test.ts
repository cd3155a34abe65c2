import type { Page } from '@playwright/test'
import { button } from './button'
import { expectLandingPage } from './expectLandingPage'
import { expect, journey } from './journey'
import { AGREED, openOnPhone } from './simulated'
import { untilDrawn } from './untilDrawn'

const dialog = (page: Page, name: string) => page.getByRole('dialog', { name })

/** All steps of the deletion are in the page, side by side. */
const step = (page: Page, index: number) => page.locator(`[data-step="${index}"]`)

journey('a person who has lost their name chooses another', async ({ page, backend }) => {
  await page.setViewportSize({ width: 320, height: 568 })
  await openOnPhone(page, 'ios', { ...AGREED, signInAs: 'dilan' }, '/clubs')
  await button(page, 'Sign in').click()
  await page.getByText('Sign In With Google').click()
  await expect(dialog(page, 'Update your display name')).toBeVisible()

  // The empty field sends the old name again, which was refused.
  const field = page.getByRole('textbox', { name: 'DISPLAY NAME' })
  await expect(field).toBeVisible()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  await page.keyboard.press('Tab')
  await expect(field).toBeFocused()
  await page.keyboard.press('Enter')
  await expect(page.getByText('Name contains language')).toBeVisible()
  await expect(field).toBeEditable()

  await page.keyboard.type('  Dilan the Kind ')
  await expect(page.getByText('Name contains language')).toBeHidden()
  await untilDrawn(page)
  await page.keyboard.press('Enter')
  await expect(dialog(page, 'Your account is up to date')).toBeVisible()
  await page.keyboard.press('Tab')
  await page.keyboard.press('Enter')
  await expect(page.getByRole('link', { name: 'Dilan the Kind' })).toBeVisible()
  await expect(page.getByRole('dialog', { name: 'Update your display name' })).toHaveCount(0)
  expect(backend.data.accounts.people.find(({ id }) => id === 'dilan')).toMatchObject({
    username: 'dilan',
    displayName: 'Dilan the Kind',
    hasAcknowledgedReset: true,
  })
})

journey(
  'somebody who deletes their account reads when it will be gone, and is signed out',
  async ({ page, backend, openApp }) => {
    await openApp('/user')
    await button(page, 'Settings').press('Enter')
    await expect(page).toHaveURL('/user/settings')
    await button(page, 'Manage Account').press('Enter')

    // Going back from any step must change nothing.
    await button(page, 'Delete Account').press('Enter')
    await step(page, 0).getByRole('button', { name: 'Continue' }).press('Enter')
    await step(page, 1).getByRole('button', { name: 'Continue' }).press('Enter')
    await expect(dialog(page, 'Confirm Account Deletion')).toBeVisible()
    await page.keyboard.press('Escape')
    await expect(dialog(page, 'Confirm Account Deletion')).toHaveCount(0)
    await page.goBack()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page).toHaveURL('/user/settings')
    await expect(button(page, 'Delete Account')).toBeFocused()

    await page.keyboard.press('Enter')
    await step(page, 0).getByRole('button', { name: 'Continue' }).press('Enter')
    await step(page, 1).getByRole('button', { name: 'Continue' }).press('Enter')
    await page.getByRole('textbox', { name: 'Confirmation Code' }).fill('ada')
    await untilDrawn(page)
    await page.keyboard.press('Enter')
    await expect(dialog(page, 'Your account is scheduled to be deleted')).toContainText('up to 24 hours')
    expect([...backend.data.accountDeletion]).toEqual(['ada'])
    expect(backend.control.getReceived('DeleteCurrentUserMutation')).toHaveLength(1)

    await expect(step(page, 2)).toBeFocused()
    await page.keyboard.press('Tab')
    await page.keyboard.press('Enter')
    await expectLandingPage(page)
    await expect(page).toHaveURL('/')
  },
)
