import type { Page } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import { button } from '../button'
import { expectSubscribed } from '../expectSubscribed'
import { expectTitle } from '../expectTitle'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, journey } from '../journey'
import { nameHunter } from '../nameHunter'
import { openInGame, openOnPhone, phoneOf } from '../simulated'

const write = async (page: Page, text: string) => {
  await page.getByRole('textbox', { name: /^Message/ }).fill(text)
  await button(page, 'Send').click()
}

const findMessage = (reader: Page, text: string) =>
  reader.locator('[data-message-id]').filter({ hasText: text })

/** Opens a group without a name, for Quirin in the game and for Bruno in the phone app. */
async function openGroup(backend: Backend, game: Page, phone: Page): Promise<void> {
  nameHunter(backend, 'bruno', 'Nightjar')
  const group = backend.data.chat.channels.find(({ id }) => id === 'after-work')!
  Object.assign(group, { name: '', memberIds: ['quirin', 'bruno', 'farid'] })
  await Promise.all([
    openInGame(game, 'GRIMH', {}, '/messages').then(() => button(game, /^Nightjar, Farid Haddad/).click()),
    openOnPhone(phone, 'android', phoneOf(backend, 'bruno'), getDmChannelPath(group.id)),
  ])
  await expectTitle(phone, 'Quirin Abara, Farid Haddad')
  for (const person of ['quirin', 'bruno']) await expectSubscribed(backend, person)
}

journey(
  'one person writes in the game and one in the phone app: the same conversation, with the names that each of them knows',
  async ({ page, backend, signIn, openSecondPage }) => {
    await signIn('quirin')
    const phone = await openSecondPage()
    await openGroup(backend, page, phone)

    await write(page, 'The den is open')
    await expect(findMessage(phone, 'The den is open')).toContainText('Quirin Abara')
    await write(phone, 'I bring the lantern')
    await expect(findMessage(page, 'I bring the lantern')).toContainText('Nightjar')

    await button(page, 'Settings').click()
    await expect(page.getByRole('dialog', { name: 'Nightjar, Farid Haddad' })).toBeVisible()
    await button(page, 'Edit').click()
    await page.getByRole('textbox', { name: 'Group Name' }).fill('Den watch')
    await button(page, 'Save').click()
    await expectTitle(phone, 'Den watch')
  },
)

journey(
  'one person adds a friend in the phone app and one leaves in the game: both see who is in the group',
  async ({ page, backend, signIn, openSecondPage }) => {
    nameHunter(backend, 'cleo', 'Emberfox')
    backend.data.friends.byPerson.get('bruno').friendIds = ['cleo']
    await signIn('quirin')
    const phone = await openSecondPage()
    await openGroup(backend, page, phone)

    await button(phone, 'Settings').click()
    await button(phone, 'Add People').click()
    await phone.getByText('Cleo Marchetti').click()
    await button(phone, 'Add').click()
    await button(page, 'Settings').click()
    await button(page, 'View Members').click()
    const members = page.getByRole('dialog').getByRole('listitem')
    await expect(members).toHaveText([/Nightjar/, /Farid Haddad/, /Emberfox/])
    await button(page, 'Back').click()
    await button(page, 'Back').click()
    backend.control.say('cleo', 'after-work', 'Wait for me')
    await expect(findMessage(page, 'Wait for me')).toContainText('Emberfox')

    await button(page, 'Settings').click()
    await button(page, 'Leave Conversation').click()
    await button(page, 'Confirm').click()
    await button(phone, 'View Members').click()
    await expect(phone.getByRole('dialog').getByRole('listitem')).toHaveText([/^Farid/, /^Cleo/])
    await expectTitle(page, 'Messages')
    await expect(button(page, /^Nightjar, Farid Haddad/)).toHaveCount(0)
  },
)

for (const { version, told } of [
  { version: 5, told: ['uniwebview://?playerId=bruno%40grimhollow&action=onUserBlocked'] },
  { version: 4, told: [] },
]) {
  journey(
    `a game with version ${version} of the bridge hears of ${told.length || 'no'} blocked player`,
    async ({ page, backend, signIn, expectedErrors }) => {
      expectedErrors.push(/500|Sorry, something went wrong/)
      nameHunter(backend, 'bruno', 'Nightjar')
      backend.data.chat.channels.find(({ id }) => id === 'ada-bruno')!.memberIds = ['quirin', 'bruno']
      const getTold = () =>
        page.evaluate(() =>
          window.simulatedGame!.calls.flatMap(({ action, url }) => (action === 'onUserBlocked' ? url : [])),
        )
      await signIn('quirin')
      const game = { clientInfo: { InteropVersion: version } }
      await openInGame(page, 'GRIMH', game, getDmChannelPath('ada-bruno'))

      // The game isn't told what happens in somebody's profile.
      await page.locator('header').getByRole('button', { name: 'Nightjar' }).click()
      await button(page, 'More options').click()
      await button(page, 'Block').click()
      await button(page.getByRole('dialog', { name: /^Block/ }), 'Block').click()
      await expect(page.getByText('You can’t message')).toBeVisible()
      await page.keyboard.press('Escape')
      await button(page, 'Unblock').click()
      await button(page, 'Settings').click()

      backend.control.answer('BlockUserMutation', { status: 500 })
      await button(page, 'Block Nightjar').click()
      await button(page, 'Block').click()
      await expect(page.getByRole('dialog', { name: 'Block Nightjar' })).toHaveCount(0)
      expect(await getTold()).toEqual([])

      await button(page, 'Block Nightjar').click()
      await button(page, 'Block').click()
      await expect(button(page, 'Unblock Nightjar')).toBeVisible()

      // The game doesn't know people who don't play it.
      backend.data.gameProfiles.get('ari-cohen').gameProfiles = []
      await page.evaluate(() => window.simulatedGame!.emit('navigate', '/messages/channel/quirin-1'))
      await expectTitle(page, 'Ari Cohen')
      await button(page, 'Settings').click()
      await button(page, 'Block Ari Cohen').click()
      await button(page, 'Block').click()
      await expect(button(page, 'Unblock Ari Cohen')).toBeVisible()
      expect(await getTold()).toEqual(told)
    },
  )
}
