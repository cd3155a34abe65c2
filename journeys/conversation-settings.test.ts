import { button } from './button'
import { expectTitle } from './expectTitle'
import { expect, IN_GRIMHOLLOW, journey } from './journey'

journey(
  'somebody mutes a conversation for good, and finds an old message among the pinned ones',
  IN_GRIMHOLLOW,
  async ({ page, backend, openApp }) => {
    // Turns the longest conversation into one between two people.
    const longest = backend.data.chat.channels.find(({ id }) => id === 'long-march')!
    Object.assign(longest, { memberIds: ['ada', 'bruno'], isGroup: false })
    for (const message of backend.data.messages.get('long-march'))
      if (message.senderId !== 'ada') message.senderId = 'bruno'
    const pinned = backend.data.messages.get('long-march')[299]!
    pinned.pinnedById = 'bruno'

    await openApp('/messages')
    await button(page, /^Bruno Okafor/)
      .last()
      .click()
    await expectTitle(page, 'Bruno Okafor')
    await button(page, 'Settings').click()
    await button(page, 'Mute Conversation').click()
    await page.getByRole('switch', { name: 'Mute Bruno Okafor' }).click()
    await expect(page.getByText('Unmute Bruno Okafor')).toBeVisible()
    await page.reload()
    await button(page, 'Settings').click()
    await expect(button(page, 'Unmute Conversation')).toBeVisible()

    await button(page, 'View Pinned Messages').click()
    await page.getByRole('dialog', { name: 'Pinned Messages' }).getByRole('listitem').click()
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await expect(page.locator(`[data-message-id="${pinned.messageId}"]`)).toBeInViewport()
  },
)
