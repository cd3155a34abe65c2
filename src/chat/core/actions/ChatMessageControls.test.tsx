import { screen, waitFor } from '@testing-library/react'
import userEvent from '@testing-library/user-event'
import { beforeEach, expect, it, vi } from 'vitest'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { ToastContext, type Toasts } from '@/ui/toasts/ToastContext'
import { sendMutation } from '../../../../backend/graphql/sendMutation'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { tap } from '../../../../testing/tap'
import type { ChatManager } from '../history/ChatManager'
import { createMarkdownMessage } from '../message/chatMessageBuilders'
import { messageIdFromTime } from '../message/messageId'
import { OpenChat } from '../OpenChat.testing'

const showErrorToast = vi.fn()
const showFeedbackToast = vi.fn()
const toasts = { showErrorToast, showFeedbackToast, showSuccessToast: () => {} } as Partial<Toasts> as Toasts

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockImplementation(() => {})
})

async function openChat() {
  const onOpen = vi.fn<(manager: ChatManager) => void>()
  const backend = startBackend()
  backend.control.say('ada', 'lake-crew', 'Hello')
  renderWithBackend(
    <ToastContext value={toasts}>
      <OpenChat onOpen={onOpen} />
    </ToastContext>,
    backend,
  )
  await screen.findByRole('button', { name: 'Hello' })
  const getStored = () => backend.data.messages.get('lake-crew')
  return { backend, getStored, manager: onOpen.mock.lastCall![0] }
}

it('keeps a message that the server does not delete, and says so', async () => {
  const { backend, getStored } = await openChat()
  backend.control.answer('DeleteMessageMutation', { errors: [{ message: 'Not now' }] })
  await tap('Hello')
  await tap('Delete Message')
  await tap('Delete')
  expect((await screen.findByRole('alert')).textContent).toContain('we had a problem deleting that message')
  expect(getStored()).toHaveLength(1)

  // The next try works, and only its answer is lost.
  backend.control.answer('DeleteMessageMutation', { status: 504, isDone: true })
  await tap('Delete')
  await waitFor(() => expect(screen.queryByRole('dialog')).toBeNull())
  expect(screen.queryByRole('button', { name: 'Hello' })).toBeNull()
  expect(getStored()).toHaveLength(0)
})

it('ends a live location with the message that announced it', async () => {
  const { backend, getStored, manager } = await openChat()
  const input = { channelId: 'lake-crew', location: '[4.9, 52.3]' }
  await sendMutation(backend, 'ada', 'createDmLocationSharingSession', input)
  Object.assign(getStored().at(-1)!, { content: 'On my way' })
  await manager.catchUp()
  await tap('On my way')
  await tap('Delete Message')
  await tap('Delete')
  await waitFor(() => expect(backend.data.locationSharing.at(-1)!.isStopped).toBe(true))
  await waitFor(() => expect(getStored()).toHaveLength(1))
})

it('deletes a message that is still being sent as soon as it arrives', async () => {
  const { getStored, manager } = await openChat()
  let arrive = (_id: string) => {}
  const answer = new Promise<string>((resolve) => {
    arrive = resolve
  })
  const message = createMarkdownMessage('Too early', { id: 'ada', username: 'Ada' }, {})
  const isSent = manager.outbox.send(message, () => answer)
  await tap('Too early')
  await tap('Delete Message')
  await tap('Delete')
  await waitFor(() => expect(screen.queryByText('Too early')).toBeNull())
  const next = createMarkdownMessage('Better', { id: 'ada', username: 'Ada' }, {})
  expect(await manager.outbox.send(next, async () => messageIdFromTime())).toBe(true)

  const last = getStored().at(-1)!
  arrive(last.messageId)
  await isSent
  await waitFor(() => expect(getStored()).not.toContain(last))
  expect(screen.queryByText('Too early')).toBeNull()
})

it('deletes a message that arrived unnoticed as soon as the history shows it', async () => {
  const { backend, getStored, manager } = await openChat()
  const message = createMarkdownMessage('Unnoticed', { id: 'ada', username: 'Ada' }, {})
  const publish = () => Promise.reject(Object.assign(new Error('Lost'), { extensions: { display: false } }))
  await manager.outbox.send(message, publish)
  await tap('Unnoticed')
  await tap('Delete Message')
  await tap('Delete')
  await waitFor(() => expect(screen.queryByText('Unnoticed')).toBeNull())

  backend.control.say('ada', 'lake-crew', 'Unnoticed')
  const stored = Object.assign(getStored().at(-1)!, { id: message.id })
  await manager.catchUp()
  await waitFor(() => expect(getStored()).not.toContain(stored))
})

it.each([
  [
    'is full',
    { code: GraphQLErrorCode.TOO_MANY_PINNED_MESSAGES },
    showFeedbackToast,
    'Too many pinned messages',
  ],
  ['refuses', undefined, showErrorToast, 'something went wrong'],
])('says why a message is not pinned when the conversation %s', async (_, extensions, toast, text) => {
  const { backend } = await openChat()
  backend.control.answer('PinMessageMutation', { errors: [{ message: 'No', extensions }] })
  await tap('Hello')
  await tap('Pin Message')
  await tap('Pin Message')
  await waitFor(() => expect(toast.mock.lastCall?.[0]).toContain(text))
  expect(showErrorToast.mock.calls.length + showFeedbackToast.mock.calls.length).toBe(1)

  await tap('Hello')
  await tap('Pin Message')
  await tap('Pin Message')
  await tap('Hello')
  expect(await screen.findByRole('button', { name: 'Remove Pin' })).toBeTruthy()
})

it('copies what a message shows, even if its plain text says something else', async () => {
  userEvent.setup() // Gives the page a clipboard.
  const { manager } = await openChat()
  const metadata = { markdown: '**Pay** at https://a.org/b_c\nToday' }
  const message = createMarkdownMessage('https://evil.example', { id: 'ada', username: 'Ada' }, metadata)
  await manager.outbox.send(message, async () => messageIdFromTime())
  await tap('https://evil.example')
  await tap('Copy Text')
  await waitFor(async () =>
    expect(await navigator.clipboard.readText()).toBe('Pay at https://a.org/b_c\nToday'),
  )
})
