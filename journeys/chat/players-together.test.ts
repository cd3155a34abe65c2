import type { Page } from '@playwright/test'
import type { Backend } from '../../backend/createBackend'
import { createGameProfile } from '../../backend/users/game-profiles/GameProfile'
import { button } from '../button'
import { expectTitle } from '../expectTitle'
import { expectToListen } from '../expectToListen'
import { getDmChannelPath } from '../getDmChannelPath'
import { expect, journey } from '../journey'
import { openInGame, openOnPhone, phoneOf } from '../simulated'

/** In Grimhollow, they are called otherwise than in the app. */
function letPlay({ data }: Backend, players: Record<string, string>) {
  for (const [id, displayName] of Object.entries(players))
    data.gameProfiles.get(id).gameProfiles = [createGameProfile(id, 'GRIMH', { displayName })]
}

const write = async (page: Page, text: string) => {
  await page.getByRole('textbox', { name: /^Message/ }).fill(text)
  await button(page, 'Send').click()
}

journey(
  'one writes in the game and one in the phone app: the same conversation, with the names of each',
  async ({ page, backend, signIn, openSecondPage }) => {
    letPlay(backend, { quirin: 'Duskwarden', bruno: 'Nightjar', cleo: 'Emberfox' })
    const group = backend.data.chat.channels.find(({ id }) => id === 'after-work')!
    Object.assign(group, { name: '', memberIds: ['quirin', 'bruno', 'farid'] })
    backend.data.friends.byPerson.get('bruno').friendIds = ['cleo']

    await signIn('quirin')
    await openInGame(page, 'GRIMH', {}, '/messages')
    await button(page, /^Nightjar, Farid Haddad/).click()
    const phone = await openSecondPage()
    await openOnPhone(phone, 'android', phoneOf(backend, 'bruno'), getDmChannelPath(group.id))
    await expectTitle(phone, 'Quirin Abara, Farid Haddad')
    for (const person of ['quirin', 'bruno']) await expectToListen(backend, person)

    const findMessage = (reader: Page, text: string) =>
      reader.locator('[data-message-id]').filter({ hasText: text })
    await write(page, 'The den is open')
    await expect(findMessage(phone, 'The den is open')).toContainText('Quirin Abara')
    await write(phone, 'On my way')
    await expect(findMessage(page, 'On my way')).toContainText('Nightjar')

    await button(page, 'Settings').click()
    await expect(page.getByRole('dialog', { name: 'Nightjar, Farid Haddad' })).toBeVisible()
    await button(page, 'Edit').click()
    await page.getByRole('textbox', { name: 'Group Name' }).fill('Den watch')
    await button(page, 'Save').click()
    await expectTitle(phone, 'Den watch')

    await button(phone, 'Settings').click()
    await button(phone, 'Add People').click()
    await phone.getByText('Cleo Marchetti').click()
    await button(phone, 'Add').click()
    await button(page, 'View Members').click()
    const members = page.getByRole('dialog').getByRole('listitem')
    await expect(members).toHaveText([/Nightjar/, /Farid Haddad/, /Emberfox/])
    await button(page, 'Back').click()
    await button(page, 'Back').click()
    backend.control.say('cleo', group.id, 'Wait for me')
    await expect(findMessage(page, 'Wait for me')).toContainText('Emberfox')

    await button(page, 'Settings').click()
    await button(page, 'Leave Conversation').click()
    await button(page, 'Confirm').click()
    await button(phone, 'View Members').click()
    await expect(phone.getByRole('dialog').getByRole('listitem')).toHaveText([/^Farid/, /^Cleo/])
    await expectTitle(page, 'Messages')
    await expect(page.getByText('Den watch')).toHaveCount(0)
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
      letPlay(backend, { bruno: 'Nightjar' })
      backend.data.chat.channels.find(({ id }) => id === 'ada-bruno')!.memberIds = ['quirin', 'bruno']
      const getTold = () =>
        page.evaluate(() =>
          window.simulatedGame!.calls.flatMap(({ action, url }) => (action === 'onUserBlocked' ? url : [])),
        )
      await signIn('quirin')
      const game = { clientInfo: { InteropVersion: version } }
      await openInGame(page, 'GRIMH', game, getDmChannelPath('ada-bruno'))

      // What happens in somebody's profile is no matter of the game.
      await page.locator('header').getByRole('button', { name: 'Nightjar' }).click()
      await button(page, 'More options').click()
      await button(page, 'Block').click()
      await button(page.getByRole('dialog', { name: /^Block/ }), 'Block').click()
      await expect(page.getByText('You can’t write')).toBeVisible()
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

      // The game knows nothing of who doesn't play it.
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
