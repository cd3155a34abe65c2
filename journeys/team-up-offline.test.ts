import type { Page } from '@playwright/test'
import { formRaid } from '../testing/formRaid'
import { awaitToast } from './awaitToast'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'
import { OFFLINE_ERRORS } from './OFFLINE_ERRORS'

const HERE = { permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0.001 } }

journey.use({ ...HERE, deviceScaleFactor: 1 })

async function openMap(page: Page) {
  await page.goto('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16')
  const teamUp = page.getByRole('button', { name: 'Team Up' })
  await expect(teamUp).toBeVisible(MAP_TIMEOUT)
  return teamUp
}

journey(
  'two people with a bad network and a wrong clock can tell where they stand, and still meet',
  async ({ page, context, backend, signIn, openSecondPage, expectedErrors }) => {
    expectedErrors.push(...OFFLINE_ERRORS, /504/)
    const { control } = backend
    control.changePerson('bruno', { isSuperAdmin: true })
    await signIn('ada')
    const other = await openSecondPage({ as: 'bruno', ...HERE })
    // His clock is ten minutes fast.
    await other.clock.install({ time: Date.now() + 10 * 60_000 })
    const buttons = await Promise.all([page, other].map(openMap))
    // The offer stands for a minute.
    formRaid(backend, 'ada', ['bruno'], 'PENDING_JOINERS')
    for (const button of buttons) await button.click()
    await expect(page.getByText('Finding a raid group for you')).toBeVisible()
    const accept = other.getByRole('button', { name: 'Send request to join' })
    await expect(accept).toBeVisible()
    await expect(other.getByRole('timer')).toBeVisible()

    // Without a network, the host's action has no effect, and they are told so.
    await context.setOffline(true)
    const apology = awaitToast(page, 'Sorry, something went wrong')
    await page.getByRole('button', { name: 'Leave' }).click()
    await apology
    // The joiner's request arrives, but the response to it doesn't.
    control.answer('JoinRaidLobbyMutation', { isDone: true, status: 504 })
    await accept.click()
    await expect(other.getByText('Waiting for the host to accept')).toBeVisible()
    await expect(page.getByText('Finding a raid group for you')).toBeVisible()
    await context.setOffline(false)
    const acceptAll = page.getByRole('button', { name: 'Accept all' })
    await expect(acceptAll).toBeVisible()

    await other.context().setOffline(true)
    control.answer('JoinRaidLobbyMutation', { isDone: true, status: 504 })
    await acceptAll.click()
    await expect(page.getByRole('dialog', { name: 'Fennoc' })).toBeVisible()
    await expect(other.getByText('Waiting for the host to accept')).toBeVisible()
    await other.context().setOffline(false)
    await expect(other.getByRole('dialog', { name: 'Fennoc' })).toBeVisible()
  },
)
