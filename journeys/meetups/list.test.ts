import { accept, createMeetup } from '../../backend/meetups/Meetup'
import { expect, journey } from '../journey'

const HOUR_MS = 3_600_000

journey('a long list holds only the cards that are near the view', async ({ page, backend, openApp }) => {
  const { known } = backend.data.meetups
  for (let hours = 1; hours <= 200; hours++) {
    const startsAt = Date.now() + hours * HOUR_MS
    const meetup = { id: `m${hours}`, name: `Raid hour ${hours}`, startsAt, endsAt: startsAt + HOUR_MS }
    known.set(meetup.id, createMeetup({ ...meetup, answers: accept(['ada']) }))
  }
  await openApp()
  const cards = page.locator('[data-test-id=EventCardId]')
  await expect(cards.first()).toBeVisible()
  expect(await cards.count()).toBeLessThan(30)

  const last = page.getByRole('button', { name: 'Raid hour 200', exact: true })
  await expect(async () => {
    await page.mouse.move(190, 400)
    await page.mouse.wheel(0, 8000)
    await expect(last).toBeVisible({ timeout: 200 })
  }).toPass()
  expect(await cards.count()).toBeLessThan(30)
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

for (const [what, name] of [
  ['menu', 'More options'],
  ['page', 'Harbour walk'],
] as const) {
  journey(
    `without a connection, a meetup’s ${what} says so and opens later`,
    async ({ page, context, openApp, expectedErrors }) => {
      expectedErrors.push(/ERR_INTERNET_DISCONNECTED/, /Unable to preload/, /Failed to fetch/)
      await openApp()
      const button = page.getByRole('button', { name }).first()
      await expect(button).toBeVisible()
      await page.waitForLoadState('networkidle')
      await context.setOffline(true)
      await button.click()
      await expect(page.getByText('Sorry, something went wrong. Please try again.')).toBeVisible()

      await context.setOffline(false)
      await expect(async () => {
        await button.click()
        await expect(page.getByRole('dialog')).toBeVisible({ timeout: 1000 })
      }).toPass()
    },
  )
}
