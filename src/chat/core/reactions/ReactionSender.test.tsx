import { screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { goOffline } from '../../../../testing/goOffline'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import type { ChatManager } from '../history/ChatManager'
import { OpenChat } from '../OpenChat.testing'

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
})

/** Opens a chat in which Bruno has reacted to a message. */
async function openChat() {
  const backend = startBackend()
  backend.control.say('cleo', 'lake-crew', 'Hello')
  const message = backend.data.messages.get('lake-crew')[0]!
  message.reactions.set(':wave:', ['bruno'])
  const onOpen = vi.fn<(manager: ChatManager) => void>()
  const { user } = renderWithBackend(<OpenChat onOpen={onOpen} />, backend)
  const pill = await screen.findByRole('button', { name: /👋/ })
  const getPeople = () => message.reactions.get(':wave:')
  return { backend, message, pill, getPeople, user, manager: onOpen.mock.lastCall![0] }
}

it('shows each tap at once, and sends what counts in the end', async () => {
  const { backend, message, pill, getPeople, user, manager } = await openChat()
  const release = backend.control.hold('AddReactionMutation')
  await user.click(pill)
  expect(pill.textContent).toBe('👋2')
  await user.click(pill)
  await user.click(pill)
  await user.click(pill)
  expect(pill.textContent).toBe('👋1')
  // The gateway repeats the first tap, which is no longer what the person wants. What others do still counts.
  const news = { chatv2MessageId: message.messageId, emojiName: ':wave:', customEmojiId: '' }
  manager.reactions.receive({ ...news, action: 'added', userId: 'ada', count: 2 }, 'ada')
  manager.reactions.receive({ ...news, action: 'added', userId: 'greta', count: 3 }, 'ada')
  await waitFor(() => expect(pill.textContent).toBe('👋3'))
  expect(pill.getAttribute('aria-pressed')).toBe('false')

  release()
  await waitFor(() => expect(backend.control.getReceived('RemoveReactionMutation')).toHaveLength(1))
  await waitFor(() => expect(getPeople()).toEqual(['bruno']))
  expect(backend.control.getReceived('AddReactionMutation')).toHaveLength(1)
})

it('keeps a reaction that is being sent when everybody else takes theirs back', async () => {
  const { backend, message, pill, user, manager } = await openChat()
  const release = backend.control.hold('AddReactionMutation')
  await user.click(pill)
  const news = { chatv2MessageId: message.messageId, emojiName: ':wave:', customEmojiId: '' }
  manager.reactions.receive({ ...news, action: 'removed', userId: 'bruno', count: 0 }, 'ada')
  await waitFor(() => expect(pill.textContent).toBe('👋1'))
  expect(pill.isConnected).toBe(true)
  release()
})

it('sends a reaction when the network is back', async () => {
  const { pill, getPeople, user } = await openChat()
  const comeBack = goOffline()
  await user.click(pill)
  expect(pill.textContent).toBe('👋2')
  comeBack()
  await waitFor(() => expect(getPeople()).toEqual(['bruno', 'ada']))
})
