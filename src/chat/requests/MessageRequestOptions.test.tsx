import { screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { sendMutation } from '../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { startBackend } from '../../../testing/startBackend'
import { MessageRequestOptions } from './MessageRequestOptions'

const close = vi.fn()

async function open({ isGroup = false, isBlocked = false, hasBlockedMe = false, isGone = false } = {}) {
  const backend = startBackend()
  await sendMutation(backend, 'pilar', 'createMessageRequest', { recipientId: 'ada' })
  return renderWithBackend(
    <ToastProvider>
      <BlockedUserContext value={{ isUserBlocked: () => isBlocked, hasUserBlockedMe: () => hasBlockedMe }}>
        <MessageRequestOptions
          messageRequestId="request-pilar-ada"
          channelId="pilar-ada"
          stranger={isGone ? undefined : { id: 'pilar', displayName: 'Pilar Ortega' }}
          isGroup={isGroup}
          close={close}
        />
      </BlockedUserContext>
    </ToastProvider>,
    backend,
  )
}

it.each([
  ['a stranger', {}, 'Decline Block or Report Accept'],
  ['somebody whom the person has blocked', { isBlocked: true }, 'Unblock Report'],
  ['somebody who has blocked the person', { isBlocked: true, hasBlockedMe: true }, ''],
  [
    'a group in which somebody has blocked the person',
    { isGroup: true, hasBlockedMe: true },
    'Decline Block or Report Accept',
  ],
  ['somebody whose account is gone', { isGone: true }, 'Decline Accept'],
])('offers to answer %s', async (_, situation, expected) => {
  await open(situation)
  const buttons = screen.queryAllByRole('button').map(({ textContent }) => textContent)
  expect(buttons.join(' ')).toBe(expected)
  expect(screen.queryAllByText("This person isn't available on Quillmar.")).toHaveLength(expected ? 0 : 1)
})

it.each(['Accept', 'Decline'])(
  'a refused "%s" says so, changes nothing, and can be tried again',
  async (name) => {
    vi.spyOn(console, 'error').mockReturnValue()
    const { backend, user } = await open()
    const mutation = `${name}MessageRequestMutation`
    const button = screen.getByRole('button', { name })
    backend.control.answer(mutation, { status: 500 })
    await user.click(button)
    await screen.findByText('Sorry, something went wrong. Please try again.')
    await waitFor(() => expect(button.getAttribute('aria-busy')).toBe('false'))
    expect(close).not.toHaveBeenCalled()
    expect(backend.data.chat.channels[0]!.requests).toEqual({ ada: 'pending' })

    await user.click(button)
    const answer = name === 'Accept' ? {} : { ada: 'declined' }
    await waitFor(() => expect(backend.data.chat.channels[0]!.requests).toEqual(answer))
    await waitFor(() => expect(close).toHaveBeenCalledTimes(name === 'Accept' ? 0 : 1))
  },
)
