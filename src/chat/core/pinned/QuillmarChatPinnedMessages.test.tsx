import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { QuillmarChatPinnedMessages } from './QuillmarChatPinnedMessages'

it('lists what is pinned each time it opens, with the warnings of the chat, and leads to the message', async () => {
  const backend = startBackend()
  const jumpToMessage = vi.fn()
  const open = () =>
    renderWithBackend(
      <BlockedUserContext value={{ isUserBlocked: (id) => id === 'farid', hasUserBlockedMe: () => false }}>
        <QuillmarChatPinnedMessages channelId="lunch-break" jumpToMessage={jumpToMessage} />
      </BlockedUserContext>,
      backend,
    )
  const first = open()
  await screen.findByText(/^There aren't any pinned messages/)
  first.unmount()

  const messages = backend.data.messages.get('lunch-break')
  const pin = (senderId: string) => {
    const message = messages.find((message) => message.senderId === senderId)!
    return Object.assign(message, { pinnedById: 'ada' }).messageId
  }
  const wanted = pin('cleo')
  pin('farid')
  const { user } = open()
  await screen.findByText('This message is hidden')
  expect(screen.getAllByRole('listitem')).toHaveLength(2)
  await user.click(screen.getByRole('button', { name: /^Cleo Marchetti ./ }))
  expect(jumpToMessage).toHaveBeenCalledExactlyOnceWith(wanted)
})
