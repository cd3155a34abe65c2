import { button } from '../button'
import { expect, journey } from '../journey'

journey('somebody begins a group by typing names, and writes in it', async ({ page, openApp }) => {
  await openApp('/messages')
  await button(page, 'New Message').tap()
  const dialog = page.getByRole('dialog', { name: 'New Message' })
  const person = (name: string) => dialog.locator('button', { hasText: name }).and(page.getByRole('checkbox'))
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
})
