import { screen } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { ChatMessageType } from '../../core/message/ChatMessageType'
import { ReceivedMessage } from '../ReceivedMessage.testing'

it('the notice about who pinned a message leads to it, even if the reader has blocked them', async () => {
  const jumpToMessage = vi.fn()
  const { user } = renderWithBackend(
    <BlockedUserContext value={{ isUserBlocked: () => true, hasUserBlockedMe: () => false }}>
      <ReceivedMessage
        messageType={ChatMessageType.USER_ACTION}
        metadata={{ userActionData: { pinnedMessageId: '7' } }}
        chat={{ jumpToMessage }}
      />
    </BlockedUserContext>,
  )
  await user.click(screen.getByRole('button', { name: 'Greta Novak pinned a message' }))
  expect(jumpToMessage).toHaveBeenCalledExactlyOnceWith('7')
})

it.each([undefined, 'pinned', { pinnedMessageId: 7 }])('shows nothing for %j', (userActionData) => {
  const { container } = renderWithBackend(
    <ReceivedMessage messageType={ChatMessageType.USER_ACTION} metadata={{ userActionData }} />,
  )
  expect(container.textContent).toBe('')
})
