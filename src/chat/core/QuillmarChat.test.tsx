import { screen, waitFor } from '@testing-library/react'
import { delay } from 'es-toolkit'
import { type ComponentProps, useState } from 'react'
import { graphql } from 'react-relay'
import { beforeEach, expect, it, vi } from 'vitest'
import type { QuillmarChatTest_Query } from '@/__generated__/QuillmarChatTest_Query.graphql'
import { ActivityV2Context } from '@/activity/unseen/ActivityV2Context'
import { createUnseenActivity } from '@/activity/unseen/createUnseenActivity'
import { AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { REFUSAL_WITHOUT_REASON } from '@/core/graphql/graphQLErrors'
import { QueryView } from '@/core/graphql/QueryView'
import { ConnectedToGateway } from '@/core/realtime/ConnectedToGateway.testing'
import { ReportContext } from '@/ui/people/ReportContext'
import { ToastContext } from '@/ui/toasts/ToastContext'
import { writeMessage } from '../../../backend/chat/messages/StoredMessage'
import { topicsOfChannel } from '../../../backend/chat/topicsOfChannel'
import { goOffline } from '../../../testing/goOffline'
import { renderWithBackend } from '../../../testing/renderWithBackend'
import { simulateViewport } from '../../../testing/simulateViewport'
import { startBackend } from '../../../testing/startBackend'
import { untilSubscribed } from '../../../testing/untilSubscribed'
import { useChat } from './ChatContext'
import type { ChatTarget } from './ChatTarget'
import { createMarkdownMessage } from './message/chatMessageBuilders'
import { messageIdFromTime, messageIdToTime } from './message/messageId'
import { QuillmarChat } from './QuillmarChat'
import { UnsentMessageStore } from './sending/UnsentMessageStore'

const HISTORY = 'fetchMessagesFromChatv2_Query'
const toasts = { showErrorToast: vi.fn(), showFeedbackToast: vi.fn(), showSuccessToast: vi.fn() }
const onChatLoaded = vi.fn()
const onNewChatMessage = vi.fn()

const trackClientAction = vi.fn()
const bringIntoView = simulateViewport()

let chat: ReturnType<typeof useChat>

/** Sends a message that arrives. */
function SendButton() {
  chat = useChat()
  const { send, user } = chat
  const message = () => createMarkdownMessage('On my way', user!, {})
  return (
    <button type="button" onClick={() => send!(message(), async () => messageIdFromTime(Date.now()))}>
      Send
    </button>
  )
}

const Chat = ({ target, minTimestamp }: { target?: ChatTarget; minTimestamp?: number }) => (
  <ToastContext value={toasts as never}>
    <QueryView<QuillmarChatTest_Query>
      query={graphql`
        query QuillmarChatTest_Query {
          me {
            ...QuillmarChat_me
          }
          channel(id: "ada-bruno") {
            ...QuillmarChat_quillmarChannel
          }
        }
      `}
      variables={{}}
    >
      {({ me, channel }) => (
        <QuillmarChat
          me={me!}
          quillmarChannel={channel!}
          publishMessage={async () => null}
          reportContext={ReportContext.DM_CHAT}
          placeholder=""
          initialStateMessage="Say hi"
          readOnly
          aboveComposer={<SendButton />}
          target={target}
          minTimestamp={minTimestamp}
          onChatLoaded={onChatLoaded}
          onNewChatMessage={onNewChatMessage}
        />
      )}
    </QueryView>
  </ToastContext>
)

/** A chat that is open until somebody closes it. */
function Door(props: ComponentProps<typeof Chat>) {
  const [isOpen, setIsOpen] = useState(true)
  return (
    <>
      <button type="button" onClick={() => setIsOpen(!isOpen)}>
        Door
      </button>
      {isOpen && <Chat {...props} />}
    </>
  )
}

const countRows = () => document.querySelectorAll('[data-message-id]').length
const expectRows = (count: number) => waitFor(() => expect(countRows()).toBe(count))

beforeEach(() => {
  vi.clearAllMocks()
  vi.spyOn(console, 'error').mockReturnValue()
})

it.each<[string, (user: ReturnType<typeof renderWithBackend>['user']) => unknown]>([
  ['somebody asks again', (user) => user.click(screen.getByText('Reload'))],
  ['the network is back', () => goOffline()()],
])('says that the messages could not be loaded, until %s', async (_, act) => {
  const backend = startBackend()
  backend.control.answer(HISTORY, { status: 500 })
  const { user } = renderWithBackend(<Chat />, backend)
  await screen.findByText('Cannot connect to chat.')
  expect(onChatLoaded).not.toHaveBeenCalled()
  await act(user)
  await expectRows(12)
  await waitFor(() => expect(onChatLoaded).toHaveBeenCalledOnce())
})

it('marks nothing as seen before it has loaded, and shows everything as soon as the app has it', async () => {
  const backend = startBackend()
  backend.control.answer(HISTORY, { status: 500 })
  renderWithBackend(
    <ConnectedToGateway>
      <Chat />
    </ConnectedToGateway>,
    backend,
  )
  await screen.findByText('Cannot connect to chat.')
  await untilSubscribed(backend, topicsOfChannel('ada-bruno').chatV2TopicId)
  backend.control.say('bruno', 'ada-bruno', 'News')
  await waitFor(() => expect(onNewChatMessage).toHaveBeenCalledWith(expect.anything(), false))
  backend.control.disturbConnections({ close: true })
  await expectRows(13)
})

it('marks nothing as seen while it loads again, around a message', async () => {
  const backend = startBackend()
  const draw = (target?: ChatTarget) => (
    <ConnectedToGateway>
      <Door target={target} />
    </ConnectedToGateway>
  )
  const { user, rerender } = renderWithBackend(draw(), backend)
  await expectRows(12)
  await user.click(screen.getByText('Door'))
  rerender(draw({ messageId: backend.data.messages.get('ada-bruno')[3]!.messageId }))
  backend.control.answer(HISTORY, { status: 500, times: 2 })
  await user.click(screen.getByText('Door'))
  await screen.findByText('Cannot connect to chat.')
  await untilSubscribed(backend, topicsOfChannel('ada-bruno').chatV2TopicId)
  backend.control.say('bruno', 'ada-bruno', 'News')
  await waitFor(() => expect(onNewChatMessage.mock.calls).toEqual([[expect.anything(), false]]))
})

it('stays marked as new when somebody leaves before its messages show', async () => {
  const backend = startBackend()
  backend.control.answer(HISTORY, { status: 500 })
  const updateEntityLastSeen = vi.fn()
  const { user } = renderWithBackend(
    <ActivityV2Context value={{ ...createUnseenActivity('ada').activity, updateEntityLastSeen }}>
      <Door />
    </ActivityV2Context>,
    backend,
  )
  await screen.findByText('Cannot connect to chat.')
  await user.click(screen.getByText('Door'))
  expect(updateEntityLastSeen).not.toHaveBeenCalled()
  await user.click(screen.getByText('Door'))
  await expectRows(12)
  await user.click(screen.getByText('Door'))
  expect(updateEntityLastSeen).toHaveBeenCalledTimes(2)
})

it('shows at once what was there when it closed, and then what has arrived since', async () => {
  const backend = startBackend()
  const { user } = renderWithBackend(<Door />, backend)
  await expectRows(12)
  await user.click(screen.getByText('Door'))
  backend.control.say('bruno', 'ada-bruno', 'News')
  const answer = backend.control.hold(HISTORY)
  await user.click(screen.getByText('Door'))
  await expectRows(12)
  expect(onChatLoaded).toHaveBeenCalledOnce()
  answer()
  await expectRows(13)
  expect(onChatLoaded).toHaveBeenCalledTimes(2)
})

it('stays at the newest messages when somebody asks for them while an older one is still loading', async () => {
  const backend = startBackend()
  const { messageId } = backend.data.messages.get('ada-bruno')[3]!
  backend.control.say('bruno', 'ada-bruno', 'News', 100)
  const { rerender } = renderWithBackend(<Chat target={{}} />, backend)
  await expectRows(99)
  const answer = backend.control.hold(HISTORY)
  rerender(<Chat target={{ messageId }} />)
  await waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(3))
  rerender(<Chat target={{}} />)
  answer()
  await delay(100)
  expect(countRows()).toBe(99)
  expect(toasts.showFeedbackToast).not.toHaveBeenCalled()
})

it('reports that the newest messages are there, even if the connection was lost while the page slid in', async () => {
  const backend = startBackend()
  const { user, container } = renderWithBackend(
    <ConnectedToGateway>
      <Door />
    </ConnectedToGateway>,
    backend,
  )
  await expectRows(12)
  await user.click(screen.getByText('Door'))
  onChatLoaded.mockClear()
  container.dataset.moving = ''
  const answer = backend.control.hold(HISTORY)
  await user.click(screen.getByText('Door'))
  await untilSubscribed(backend, topicsOfChannel('ada-bruno').chatV2TopicId)
  const { length } = backend.control.getReceived(HISTORY)
  backend.control.disturbConnections({ close: true })
  await waitFor(() => expect(backend.control.getReceived(HISTORY).length).toBeGreaterThan(length))
  answer()
  await delay(300)
  delete container.dataset.moving
  await waitFor(() => expect(onChatLoaded).toHaveBeenCalledOnce())
})

it('reports that somebody sees the newest messages when one arrives just before they get there', async () => {
  renderWithBackend(<Chat />)
  await waitFor(() => expect(onChatLoaded).toHaveBeenCalledOnce())
  const manager = chat.manager!
  const { store } = manager
  store.isReadingOlder = true
  const chatv2MessageId = messageIdFromTime(Date.now())
  manager.receive({ ...store.get().messages[0]!, id: 'new', chatv2MessageId })
  store.isReadingOlder = false
  expect(onChatLoaded).toHaveBeenCalledTimes(2)
})

it('begins at the earliest time that is set when it opens', async () => {
  const backend = startBackend()
  const getTime = (index: number) => messageIdToTime(backend.data.messages.get('ada-bruno')[index]!.messageId)
  const { user, rerender } = renderWithBackend(<Door minTimestamp={getTime(8)} />, backend)
  await expectRows(4)
  for (const [begin, count] of [
    [2, 10],
    [6, 6],
  ] as const) {
    const shown = countRows()
    rerender(<Door minTimestamp={getTime(begin)} />)
    expect(countRows()).toBe(shown)
    await user.click(screen.getByText('Door'))
    await user.click(screen.getByText('Door'))
    await expectRows(count)
  }
})

it('tells the backend which messages show with a warning', async () => {
  const backend = startBackend()
  const messages = backend.data.messages.get('ada-bruno')
  Object.assign(messages[3]!, { moderationStatus: 'pending_review' })
  renderWithBackend(
    <AnalyticsContext value={{ trackClientAction } as never}>
      <ConnectedToGateway>
        <Chat />
      </ConnectedToGateway>
    </AnalyticsContext>,
    backend,
  )
  await expectRows(12)
  const { senderId, messageId, sentAt } = messages[3]!
  const warning = { senderId, chatv2MessageId: messageId, channelId: 'ada-bruno', clubId: '', sentAt }
  // After a lost connection, the same page comes again.
  await untilSubscribed(backend, topicsOfChannel('ada-bruno').topicId)
  const count = backend.control.getReceived(HISTORY).length
  backend.control.disturbConnections({ close: true })
  await waitFor(() => expect(backend.control.getReceived(HISTORY).length).toBeGreaterThan(count))
  backend.control.say('bruno', 'ada-bruno', 'Hello')
  await expectRows(13)
  expect(trackClientAction.mock.calls).toEqual([['ShowMessageWarning', { messagesWithWarnings: [warning] }]])
})

it('has a text of its own for a conversation without messages', async () => {
  const backend = startBackend()
  backend.data.messages.get('ada-bruno').length = 0
  renderWithBackend(<Chat />, backend)
  await screen.findByText('Say hi')
})

it.each<[string, object]>([
  ['that no app can read', { version: '' }],
  ['that the server hides', { isHiddenByServer: true }],
])('shows what was written before hundreds of messages %s', async (_, changes) => {
  const backend = startBackend()
  const { messages } = backend.data
  for (let count = 0; count < 300; count++)
    Object.assign(messages.add('ada-bruno', 'bruno', writeMessage('x')), changes)
  messages.add('ada-bruno', 'bruno', writeMessage('News'))
  renderWithBackend(<Chat />, backend)
  await expectRows(1)
  await bringIntoView()
  await expectRows(13)
})

it('shows what was written before a message that the backend fails to return', async () => {
  const backend = startBackend()
  backend.control.say('bruno', 'ada-bruno', 'x', 99)
  Object.assign(backend.data.messages.get('ada-bruno').at(-1)!, { moderationStatus: null })
  renderWithBackend(<Chat />, backend)
  await expectRows(98)
  await bringIntoView()
  await expectRows(110)
})

it('keeps a message that is refused after its author has left, until they come back and see the note', async () => {
  const { user } = renderWithBackend(<Door />)
  await expectRows(12)
  const publish = async () => {
    await expectRows(0)
    throw REFUSAL_WITHOUT_REASON
  }
  void chat.send!(createMarkdownMessage('On my way', chat.user!, {}), publish)
  await user.click(screen.getByText('Door'))
  await waitFor(() => expect(chat.manager!.store.get().unsent).toHaveLength(2))
  const countKept = () => UnsentMessageStore.findAll('ada').length
  expect(countKept()).toBe(1)
  await user.click(screen.getByText('Door'))
  await screen.findByText('Your message cannot be sent')
  await waitFor(() => expect(countKept()).toBe(0))
})

it('leaves no trace of messages that only newer apps can show', async () => {
  const backend = startBackend()
  const messages = backend.data.messages.get('ada-bruno')
  Object.assign(messages.at(-2)!, { messageType: 'hologram' })
  renderWithBackend(<Chat />, backend)
  await expectRows(messages.length - 1)
})

it.each<[string, string, number]>([
  ['was deleted', messageIdFromTime(), 1],
  ['cannot exist', 'hello', 0],
])('shows the newest messages to somebody who comes for one that %s', async (_, messageId, notices) => {
  renderWithBackend(<Chat target={{ messageId }} />)
  await expectRows(12)
  expect(toasts.showFeedbackToast).toHaveBeenCalledTimes(notices)
})

it('goes to the message that somebody asked for last, whichever answer comes first', async () => {
  const backend = startBackend()
  backend.control.say('bruno', 'ada-bruno', 'x', 300)
  const [first, last] = [0, 150].map((index) => backend.data.messages.get('ada-bruno')[index]!)
  const { rerender } = renderWithBackend(<Chat />, backend)
  await expectRows(99)
  const answers = [backend.control.hold(HISTORY), backend.control.hold(HISTORY)]
  rerender(<Chat target={{ messageId: first!.messageId }} />)
  await waitFor(() => expect(backend.control.getReceived(HISTORY)).toHaveLength(3))
  rerender(<Chat target={{ messageId: last!.messageId }} />)
  await expectRows(100)
  for (const answer of answers) answer()
  await delay(200)
  // Nothing says that the first one does not exist.
  expect(toasts.showFeedbackToast).not.toHaveBeenCalled()
})

it('shows the newest messages to somebody who has written one, without an apology if they load only later', async () => {
  const backend = startBackend()
  backend.control.say('bruno', 'ada-bruno', 'News', 300)
  const { messageId } = backend.data.messages.get('ada-bruno')[0]!
  const { user } = renderWithBackend(<Chat target={{ messageId }} />, backend)
  await screen.findByText('News 1')
  backend.control.answer(HISTORY, { status: 503 })
  await user.click(screen.getByText('Send'))
  expect(await screen.findByText('News 300')).toBeTruthy()
  expect(toasts.showErrorToast).not.toHaveBeenCalled()
})
