import { act, screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { TimeMs } from '@/core/time/TimeMs'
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

it('shows what has been pinned while the phone was put away', async () => {
  const { backend } = renderWithBackend(
    <QuillmarChatPinnedMessages channelId="lunch-break" jumpToMessage={() => {}} />,
  )
  await screen.findByText(/^There aren't any pinned messages/)
  const isHidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  document.dispatchEvent(new Event('visibilitychange'))
  backend.data.messages.get('lunch-break').at(-1)!.pinnedById = 'ada'
  const later = Date.now() + TimeMs.HOUR
  vi.spyOn(Date, 'now').mockReturnValue(later)
  isHidden.mockReturnValue(false)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  expect(await screen.findAllByRole('listitem')).toHaveLength(1)
})
