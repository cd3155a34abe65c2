import type { Page } from '@playwright/test'
import { createPlaceChat } from '../backend/chat/places/PlaceChat'
import { InteractionHistoryKey } from '../src/accounts/interactions/InteractionHistoryKey'
import { button } from './button'
import { expect, journey } from './journey'
import { MAP_TIMEOUT } from './MAP_TIMEOUT'

const GYM = 'mrl-gym-12800-8516-1'
const AT_GYM = { permissions: ['geolocation'], geolocation: { latitude: 51.4769, longitude: 0 } }

journey.use({ ...AT_GYM, deviceScaleFactor: 1 })

/** Opens the chat from the gym's card. */
async function openChat(page: Page) {
  await page.goto(`/activity-center/morletta/map?lat=51.4769&lng=0.001&z=16&mapObjId=${GYM}`)
  const card = page.getByRole('region', { name: 'Selected' })
  await card.getByRole('button', { name: 'Chat' }).click(MAP_TIMEOUT)
  const anyway = button(page, 'Join anyway')
  await anyway.click()
  const chat = page.getByRole('dialog').filter({ has: page.getByRole('textbox') })
  await expect(chat.getByRole('textbox')).toBeVisible()
  return { card, chat }
}

journey(
  'two people light flares at a gym and talk there, and one of them leaves',
  async ({ page, backend, signIn, openSecondPage }) => {
    const seen = { [InteractionHistoryKey.DONT_SHOW_FLARE_NOTIFICATION_MODAL]: Date.now() }
    for (const id of ['ada', 'bruno'])
      backend.control.changePerson(id, { isSuperAdmin: true, interactionHistory: seen })
    const mrlGym = { raid: null, beacons: [], chat: createPlaceChat('MRL', GYM, 0) }
    backend.control.changeMapObject(GYM, { mrlGym })
    await signIn('ada')
    const ada = await openChat(page)
    const other = await openSecondPage({ as: 'bruno', ...AT_GYM })
    const bruno = await openChat(other)
    const both = [ada, bruno]
    for (const { chat } of both) await expect(chat).toHaveAccessibleName('Ada Fernsby, Bruno Okafor')

    for (const { chat } of both) {
      await chat.getByRole('button', { name: 'Light a Flare' }).click()
      await expect(chat.getByRole('button', { name: /Remove Flare/ })).toBeVisible()
    }
    await ada.chat.getByRole('textbox').fill('I am by the fountain')
    await ada.chat.getByRole('button', { name: 'Send' }).click()
    await expect(bruno.chat.getByText('I am by the fountain')).toBeVisible()

    await bruno.chat.getByRole('button', { name: 'More options' }).click()
    await button(other, 'Leave chat').click()
    await expect(ada.chat).toHaveAccessibleName('Ada Fernsby')
    await page.goBack()
    for (const { card } of both) await expect(card.getByText(/Flares/)).toContainText('2 Flares')
    const texts = await Promise.all(
      both.map(({ card }) =>
        card
          .getByText(/2 Flares/)
          .locator('..')
          .textContent(),
      ),
    )
    expect(texts[0]).toBe(texts[1])
  },
)
