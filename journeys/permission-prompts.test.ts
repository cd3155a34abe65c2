import { expect, journey } from './journey'
import { openOnPhone, phoneOf } from './simulated'

journey('the list asks for permissions until they are granted or declined', async ({ page, backend }) => {
  const permissions = { geolocation: 'granted' } as const
  await openOnPhone(
    page,
    'ios',
    { ...phoneOf(backend, 'ada'), permissions, consent: 'denied' },
    '/activity-center/obrinth',
  )
  const notifications = page.getByRole('button', { name: 'Get notified' })
  const location = page.getByRole('button', { name: 'Enable Background Location' })
  const dialog = page.getByRole('dialog')

  // The cards are drawn anew when another one comes.
  await expect(notifications).toBeVisible()
  await expect(location).toBeVisible()
  // After visiting the settings without changing anything, people can try again.
  await notifications.click()
  await dialog.getByRole('button', { name: 'Take me to settings' }).click()
  await expect(dialog).toHaveCount(0)
  await page.evaluate(() => window.simulatedPhone!.arrange({ consent: 'granted' }))
  await notifications.click()
  await dialog.getByRole('button', { name: 'Take me to settings' }).click()
  await expect(notifications).toHaveCount(0)

  await location.click()
  await dialog.getByRole('button', { name: 'Not now' }).click()
  await expect(location).toHaveCount(0)

  await page.reload()
  await expect(page.getByText(/\d+ activities/)).toBeVisible()
  await expect(notifications.or(location)).toHaveCount(0)
})
