import type { Page } from '@playwright/test'
import { InteractionHistoryKey } from '../src/accounts/interactions/InteractionHistoryKey'
import { formRaid } from '../testing/formRaid'
import { awaitToast } from './awaitToast'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'

const HERE = { permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0.001 } }

journey.use({ ...HERE, deviceScaleFactor: 1 })

async function openChat(page: Page) {
  await page.goto('/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16')
  await page.getByRole('button', { name: 'Team Up' }).click(MAP_TIMEOUT)
  const chat = page.getByRole('dialog', { name: 'Fennoc' })
  await expect(chat).toBeVisible(MAP_TIMEOUT)
  return chat
}

journey(
  'the players of a raid talk by tapping phrases, until the host leaves',
  async ({ page, backend, signIn, openSecondPage }) => {
    const seen = { [InteractionHistoryKey.DONT_SHOW_TEAM_UP_HOST_INSTRUCTION_DIALOG]: Date.now() }
    backend.control.changePerson('ada', { interactionHistory: seen })
    backend.control.changePerson('bruno', { isSuperAdmin: true })
    backend.control.changePerson('cleo', { displayName: 'Cleopatra of the Northern Lights and Marshes' })
    formRaid(backend, 'ada', ['bruno', 'cleo'])
    await page.setViewportSize({ width: 320, height: 568 })
    await signIn('ada')
    const ada = await openChat(page)
    await ada.getByRole('button', { name: 'More options' }).click()
    await page.getByRole('button', { name: 'How to invite trainers' }).click()
    // A long name is cut off, but not the button below it.
    const copy = page.getByRole('dialog').last().getByRole('button', { name: 'Copy Trainer Names' })
    await expect(copy).toBeInViewport({ ratio: 1 })
    await page.keyboard.press('Escape')

    const other = await openSecondPage({ as: 'bruno', ...HERE })
    // Even large letters on a small phone leave room for the messages.
    await other.setViewportSize({ width: 320, height: 568 })
    await other.addInitScript(() =>
      addEventListener('DOMContentLoaded', () => {
        document.documentElement.style.fontSize = '200%'
      }),
    )
    const bruno = await openChat(other)

    await ada.getByRole('button', { name: 'Hello!' }).click()
    await expect(bruno.getByRole('log').getByText('Ada Fernsby (Host)')).toBeInViewport()
    await bruno.getByRole('button', { name: 'More', exact: true }).press('Enter')
    await other.getByRole('button', { name: 'I’m ready' }).press('Enter')
    await expect(ada.getByRole('log').getByText('I’m ready')).toBeInViewport()

    // Back closes the chat, and so does a tap above it. Neither leaves the group.
    for (const putAside of [() => page.goBack(), () => page.mouse.click(200, 10)]) {
      await putAside()
      await expect(ada).toHaveCount(0)
      await openChat(page)
    }
    await ada.getByRole('button', { name: 'Leave Group' }).click()
    const farewell = awaitToast(page, 'You have left the chat')
    await page.getByRole('dialog').last().getByRole('button', { name: 'Leave Group' }).click()
    await farewell
    await other.getByRole('button', { name: 'Find another raid' }).click()
    await expect(other.getByText('Finding a raid group for you')).toBeVisible()
  },
)
