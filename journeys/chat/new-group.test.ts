import { button } from '../button'
import { expect, IN_GRIMHOLLOW, journey } from '../journey'
import { OFFLINE_ERRORS } from '../OFFLINE_ERRORS'
import { untilLoaded } from '../untilLoaded'

journey(
  'somebody starts a group by typing names, and writes in it',
  IN_GRIMHOLLOW,
  async ({ page, openApp }) => {
    await openApp('/messages')
    await button(page, 'New Message').tap()
    const dialog = page.getByRole('dialog', { name: 'New Message' })
    const person = (name: string) =>
      dialog.locator('button', { hasText: name }).and(page.getByRole('checkbox'))
    await person('Greta Novak').tap()
    await dialog.getByRole('textbox', { name: 'To:' }).tap()
    await page.keyboard.type('bru')
    await expect(person('Ivo Petrov')).toBeHidden()
    await person('Bruno Okafor').tap()
    // The field is empty again, and still has the focus.
    await expect(person('Ivo Petrov')).toBeVisible()
    await page.keyboard.type('iv')
    await expect(person('Bruno Okafor')).toBeHidden()
    await person('Ivo Petrov').tap()
    await page.keyboard.press('Backspace')
    await expect(button(dialog, 'Remove, Ivo Petrov')).toBeHidden()
    await button(dialog, 'Create').tap()

    await expect(page.getByRole('heading', { name: 'Greta Novak, Bruno Okafor' })).toBeVisible()
    await page.getByRole('textbox', { name: /^Message/ }).fill('Who brings cake?')
    await button(page, 'Send').tap()
    await expect(page.getByText('Who brings cake?').first()).toBeVisible()
    await page.goBack()
    await expect(button(page, /Greta Novak, Bruno Okafor/).first()).toBeVisible()
  },
)

journey(
  'somebody who wants to write without a network can choose people as soon as it is back',
  IN_GRIMHOLLOW,
  async ({ page, openApp, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS)
    await openApp('/messages')
    await expect(button(page, /^Bruno Okafor/)).toBeVisible()
    // Its styles load along with it, while some of its code is there earlier.
    await expect(page.locator('link[rel=stylesheet][href*="/PeoplePicker-"]')).toBeAttached()
    await untilLoaded(page, 'NewMessageDialog')
    await page.context().setOffline(true)
    await button(page, 'New Message').tap()
    const dialog = page.getByRole('dialog', { name: 'New Message' })
    await expect(dialog.getByText('You are offline')).toBeVisible()
    await page.context().setOffline(false)
    await expect(dialog.getByText('Greta Novak')).toBeVisible()
  },
)
