import type { Page } from '@playwright/test'
import { button } from './button'
import { expectTitle } from './expectTitle'
import { getDmChannelPath } from './getDmChannelPath'
import { expect, journey } from './journey'
import { expectGame, openInGame, pressBackInGame } from './simulated'

journey.use({ viewport: { width: 390, height: 780 }, hasTouch: true })

const LIST = '/experience/grh/messages'

/** The game sends the player to a page, as when they tap one of its notifications. */
const sendTo = (page: Page, path: string) =>
  page.evaluate((path) => window.simulatedGame!.emit('navigate', path), path)

const WAYS_TO_GAME: { name: string; channelId: string; leave: (page: Page) => Promise<unknown> }[] = [
  { name: 'the arrow', channelId: 'mila-1', leave: (page) => button(page, 'Back').dblclick() },
  { name: 'the phone’s back button', channelId: 'mila-1', leave: pressBackInGame },
  {
    name: 'archiving it',
    channelId: 'mila-1',
    async leave(page) {
      await button(page, 'Settings').click()
      await button(page, 'Archive Conversation').click()
      await button(page, 'Confirm').click()
    },
  },
  {
    name: 'leaving the group',
    channelId: 'mila-3',
    async leave(page) {
      await button(page, 'Settings').click()
      await button(page, 'Leave Conversation').click()
      await button(page, 'Confirm').click()
    },
  },
  {
    name: 'declining it',
    channelId: 'mila-and-a-stranger',
    leave: (page) => button(page, 'Decline').click(),
  },
]
for (const { name, channelId, leave } of WAYS_TO_GAME) {
  journey(`a conversation that the game opens leads back there by ${name}`, async ({ page, signIn }) => {
    await signIn('mila')
    await openInGame(page, 'GRIMH', {}, getDmChannelPath(channelId))
    await expect(page.locator('[data-message-id]').first()).toBeVisible()
    await leave(page)
    await expectGame(page)
  })
}

journey(
  'a notification opens a conversation over a half written one, whose text is still there afterwards',
  async ({ page, signIn }) => {
    await signIn('mila')
    await openInGame(page, 'GRIMH', {}, LIST)
    const first = page.getByRole('textbox', { name: 'Message Ines Costa' })
    await button(page, /^Ines Costa/).click()
    await first.fill('I am at the')
    await sendTo(page, '/messages/channel/mila-3')
    await expectTitle(page, 'Late trams')
    await pressBackInGame(page)
    await expect(first).toHaveText('I am at the')
    await pressBackInGame(page)
    await expectTitle(page, 'Messages')
    await expect(page).toHaveURL(LIST)
    await button(page, 'Back').click()
    await expectGame(page)
  },
)
