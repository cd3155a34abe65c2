import { act, screen, waitFor } from '@testing-library/react'
import { useEffect } from 'react'
import { MemoryRouter } from 'react-router'
import { expect, it, vi } from 'vitest'
import { announceNetworkRecovery } from '@/core/http/networkRecoveries'
import { QuillmarPageProvider } from '@/core/navigation/page/QuillmarPageProvider'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { writeMessage } from '../../../../backend/chat/messages/StoredMessage'
import type { Backend } from '../../../../backend/createBackend'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { startBackend } from '../../../../testing/startBackend'
import { untilSubscribed } from '../../../../testing/untilSubscribed'
import DmChannelFetcher from '../../conversation/DmChannelFetcher'
import { ReadDirectMessageMutation } from '../../conversation/ReadDirectMessageMutation'
import { ConversationListener } from '../../list/ConversationListener'
import MessagesPageMainContent from '../../page/MessagesPageMainContent'
import { useReadMarker } from './useReadMarker'

const READ = 'ReadDirectMessageMutation'

/** Sees everything at once. */
function Reader({ newestId }: { newestId: string }) {
  const markAsRead = useReadMarker('ada-bruno', ReadDirectMessageMutation, READ)
  useEffect(() => markAsRead(newestId), [markAsRead, newestId])
  return null
}

const draw = (newestId?: string) => (
  <MemoryRouter>
    <ConnectedToGateway>
      <ConversationListener />
      <MessagesPageMainContent />
      {newestId && <Reader newestId={newestId} />}
    </ConnectedToGateway>
  </MemoryRouter>
)

const getNewestId = ({ data }: Backend) => data.messages.get('ada-bruno').at(-1)!.messageId
const getReadings = ({ control }: Backend) => control.getReceived(READ)

/** Ada looks at the conversation with Bruno, and goes back to the list. */
async function readAndLeave(backend: Backend, times = 1) {
  const { rerender } = renderWithBackend(draw(), backend)
  await findRow('Unread')
  await untilSubscribed(backend)
  for (let count = 1; count <= times; count++) {
    rerender(draw(getNewestId(backend)))
    rerender(draw())
    await waitFor(() => expect(getReadings(backend)).toHaveLength(count))
  }
}

const findRow = (description: string) => screen.findByRole('button', { name: 'Bruno Okafor', description })
/** Longer than an answer or a push takes. */
const pause = (ms = 300) => new Promise((resolve) => setTimeout(resolve, ms))

it('a new message stays unread, even if the answer to an earlier reading arrives after it', async () => {
  const backend = startBackend()
  const answer = backend.control.hold(READ, { isDone: true })
  await readAndLeave(backend)
  await findRow('')
  backend.control.say('bruno', 'ada-bruno', 'News')
  await findRow('Unread')
  answer()
  await pause()
  await findRow('Unread')
})

it('a message that comes right after somebody has left stays unread', async () => {
  const backend = startBackend()
  const { rerender } = renderWithBackend(draw(), backend)
  await findRow('Unread')
  await untilSubscribed(backend)
  rerender(draw(getNewestId(backend)))
  rerender(draw())
  await pause()
  backend.control.say('bruno', 'ada-bruno', 'Wait')
  // Somebody who stays has a second to see more.
  await pause(1200)
  await findRow('Unread')
})

it('coming back to a channel marks nothing as read that has not come into view', async () => {
  const backend = startBackend()
  const drawPage = (isInFront: boolean) => (
    <MemoryRouter>
      <QuillmarPageProvider isActivePage={isInFront} pageId="messages">
        <Reader newestId={getNewestId(backend)} />
      </QuillmarPageProvider>
    </MemoryRouter>
  )
  const { rerender } = renderWithBackend(drawPage(true), backend)
  for (const isInFront of [false, true, false]) rerender(drawPage(isInFront))
  await pause()
  expect(getReadings(backend)).toHaveLength(1)
})

const say = (writer: string) => (backend: Backend) => void backend.control.say(writer, 'ada-bruno', 'Bye')
/** Some backends begin a page with the message at the cursor. */
function repeatLast(backend: Backend) {
  const message = { ...writeMessage('Hello'), sender: { senderId: 'bruno' } }
  const messages = [{ messageId: getNewestId(backend), message }]
  backend.control.answer('fetchMessagesFromChatv2_Query', {
    body: { data: { messagesFromHistoryV2: { messages } } },
  })
}

it.each([
  ['is marked as read once the backend can be reached', say('ada'), 3, ''],
  ['is marked as read even if the backend returns the last message again', repeatLast, 3, ''],
  ['stays unread if there is more by then', say('bruno'), 2, 'Unread'],
])('what somebody has seen %s', async (_, change, count, description) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer(READ, { status: 500, times: 2 })
  await readAndLeave(backend, 2)
  change(backend)
  await pause()
  announceNetworkRecovery()
  await pause()
  await findRow(description)
  expect(getReadings(backend)).toHaveLength(count)
})

it.each([
  ['stays unread if the person leaves before it appears', 1, 'Unread'],
  ['counts as read if the person stays', 2, ''],
])('a message that arrived while the phone was asleep %s', async (_, count, description) => {
  const backend = startBackend()
  const drawChat = (isOpen: boolean) => (
    <MemoryRouter initialEntries={['/messages/channel/ada-bruno']}>
      <ConnectedToGateway>
        <ConversationListener />
        <MessagesPageMainContent />
        {isOpen && <DmChannelFetcher channelId="ada-bruno" close={() => {}} />}
      </ConnectedToGateway>
    </MemoryRouter>
  )
  const { rerender } = renderWithBackend(drawChat(true), backend)
  await waitFor(() => expect(getReadings(backend)).toHaveLength(1), { timeout: 4000 })
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  backend.control.disturbConnections({ isSilent: true })
  backend.control.say('bruno', 'ada-bruno', 'News')
  hidden.mockReturnValue(false)
  act(() => void document.dispatchEvent(new Event('visibilitychange')))
  if (count > 1) await screen.findByText('News')
  rerender(drawChat(false))
  await findRow(description)
  expect(getReadings(backend)).toHaveLength(count)
})

it('a backend that never accepts a reading is not asked for ever', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const backend = startBackend()
  backend.control.answer(READ, { status: 500, times: 99 })
  await readAndLeave(backend)
  for (let returns = 0; returns < 12; returns++) {
    await pause(100)
    announceNetworkRecovery()
  }
  await pause()
  expect(getReadings(backend)).toHaveLength(10)
})
