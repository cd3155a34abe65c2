import { act, cleanup, screen, waitFor } from '@testing-library/react'
import { useState, useSyncExternalStore } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { type Analytics, AnalyticsContext } from '@/core/analytics/AnalyticsContext'
import { EmbeddablePlugins } from '@/core/device/EmbeddablePlugins'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { TimeMs } from '@/core/time/TimeMs'
import { ReportedEntityContext } from '@/support/reported/ReportedEntityContext'
import { BlockedUserContext } from '@/users/blocked/BlockedUserContext'
import { renderWithBackend } from '../../../../testing/renderWithBackend'
import { type ChatDialogs, ChatDialogsContext } from '../actions/ChatDialogsContext'
import { ChatContext } from '../ChatContext'
import { ChatManager } from '../history/ChatManager'
import type { ChatMessage } from '../message/ChatMessage'
import {
  createBotMessage,
  createCannedMessage,
  createLocalErrorMessage,
  createLocalMessage,
  createMarkdownMessage,
  createStickerMessage,
} from '../message/chatMessageBuilders'
import { messageIdFromTime } from '../message/messageId'
import { HIDDEN_CONTENT_TTL_MS, HiddenContentStore } from './HiddenContentStore'
import { MessageListItem } from './MessageListItem'

const KIM = { id: 'kim', username: 'Kim' }

const write = (markdown: string) => createMarkdownMessage(markdown, KIM, { markdown })
const sent = (message: ChatMessage, state: Partial<ChatMessage> = {}): ChatMessage => ({
  ...message,
  chatv2MessageId: messageIdFromTime(),
  ...state,
})
const say = (markdown: string, state?: Partial<ChatMessage>) => sent(write(markdown), state)

const trackClientAction = vi.fn(async () => {})
const dialogs: ChatDialogs = {
  messageHasActions: vi.fn(() => true),
  showMessageActionDrawer: vi.fn(),
  showReactionDrawer: () => {},
  showReactors: () => {},
}

beforeEach(() => {
  vi.clearAllMocks()
  HiddenContentStore.clear()
})
afterEach(() => vi.useRealTimers())

interface Surroundings {
  reported?: string
  blocked?: string
  blockedBy?: string
  canPin?: boolean
  isFirst?: boolean
}

const Row = ({ message, ...around }: { message: ChatMessage } & Surroundings) => (
  <FeatureFlagProvider featureFlags={{ [FeatureFlag.PINNING_MESSAGES_ENABLED]: around.canPin ?? true }}>
    <AnalyticsContext value={{ trackClientAction } as Partial<Analytics> as Analytics}>
      <ReportedEntityContext
        value={{
          addReportedEntity: () => {},
          removeReportedEntity: () => {},
          isEntityReported: (kind, id) => kind === 'message' && id === around.reported,
        }}
      >
        <BlockedUserContext
          value={{
            isUserBlocked: (id) => id === around.blocked,
            hasUserBlockedMe: (id) => id === around.blockedBy,
          }}
        >
          <ChatContext value={{ channelId: 'c1' }}>
            <ChatDialogsContext value={dialogs}>
              <MessageListItem
                message={message}
                isFirstMessageInGroup={around.isFirst ?? false}
                isHighlighted={false}
              />
            </ChatDialogsContext>
          </ChatContext>
        </BlockedUserContext>
      </ReportedEntityContext>
    </AnalyticsContext>
  </FeatureFlagProvider>
)
const draw = (message: ChatMessage, around?: Surroundings) => {
  const { container, user } = renderWithBackend(<Row message={message} {...around} />)
  return { row: container.firstElementChild as HTMLElement, user }
}

it('also says the day of a message once that is over', () => {
  vi.useFakeTimers({ now: new Date('2026-03-05T23:50') })
  const { row } = draw(say('Hi'), { isFirst: true })
  expect(row.textContent).toMatch(/Kim 11:50 PMHi$/)
  act(() => vi.advanceTimersByTime(11 * TimeMs.MINUTE))
  expect(row.textContent).toMatch(/Kim Mar 5th 11:50 PMHi$/)
})

const UNREADABLE = 'Sorry, this message could not be shown'

it.each<[string, ChatMessage, string]>([
  ['a text', say('**Hi**'), 'Hi'],
  ['an edited text', say('Hi', { hasBeenEdited: true }), 'Hi\u00a0(edited)'],
  ['a text whose formatting would take minutes', say('>'.repeat(200_000), { content: 'Hi' }), 'Hi'],
  ['a text of hundreds of signs', say('\\>'.repeat(300), { content: '>'.repeat(300) }), '>'.repeat(300)],
  [
    'an edited text of an unknown version',
    say('Hi', { version: '2.0', hasBeenEdited: true }),
    'Hi\u00a0(edited)',
  ],
  ['a quick message', sent(createCannedMessage(KIM, 'hello')), 'Hello!'],
  ['an unknown quick message', sent(createCannedMessage(KIM, 'constructor')), UNREADABLE],
  ['an answer of the chat', createLocalMessage('2026.1', KIM), '2026.1'],
  ['an unknown type', say('Hi', { messageType: 'constructor' }), ''],
  ['a sticker without a picture', sent(createStickerMessage(KIM, 'Sunny', '')), UNREADABLE],
  ['a text without words', say(''), UNREADABLE],
  ['a pinned text', say('Hi', { isPinned: true }), 'PinnedHi'],
  [
    'a text that somebody has pinned',
    say('Hi', { isPinned: true, pinnedByUser: { id: 'lou', displayName: 'Lou' } }),
    'Pinned by LouHi',
  ],
  [
    'a text that can’t be drawn',
    say('<@!1>', { metadata: { markdown: '<@!1>', mentions: 1 as never } }),
    UNREADABLE,
  ],
])('%s', (_, message, text) => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { row } = draw(message)
  expect(row.textContent).toBe(text)
  expect(row.dataset).toMatchObject({ messageElementId: message.id, testListId: 'ChatMessageId' })
  expect(row.dataset.messageId).toBe(message.chatv2MessageId)
})

it('shows a text that will not be sent with its author, and a sticker with its name', () => {
  const { row } = draw(createLocalErrorMessage('Hello @lou', KIM))
  expect(row.textContent).toMatch(/Kim.*Hello @louYour message cannot be sent$/)
  draw(sent(createStickerMessage(KIM, 'Sunny', 'https://a.org/sunny.png')))
  expect(screen.getByRole('img', { name: 'Sunny' })).toBeTruthy()
})

const OURS = 'https://quillmar.org/images/'
const image = (url: string, type = 'image/png') => ({ url, type })
it.each<[string, ChatMessage, string, string[]]>([
  [
    'three different pictures',
    say('Look', {
      attachments: [
        image('https://a.org/1'),
        image('https://a.org/1'),
        image('https://a.org/x', 'text/html'),
        ...[2, 3, 4].map((name) => image(`https://a.org/${name}`)),
      ],
    }),
    'Look',
    ['https://a.org/1', 'https://a.org/2', 'https://a.org/3'],
  ],
  ['the address of a picture, in an older app', say(`${OURS}1`, { version: '1.1' }), '', [`${OURS}1`]],
  [
    'an address among words, in an older app',
    say(`Look: ${OURS}1`, { version: '1.1', attachments: [image('https://a.org/2')] }),
    `Look: ${OURS}1`,
    ['https://a.org/2', `${OURS}1`],
  ],
  ...[
    'https://a.org/images/1',
    'https://quillmar.org.a.org/images/1',
    'https://quillmar.org@a.org/images/1',
    `${OURS}../login?to=a.org`,
  ].map((url): [string, ChatMessage, string, string[]] => [url, say(url, { version: '1.1' }), url, []]),
])('%s', (_, message, text, urls) => {
  vi.stubEnv('QUILLMAR_APP_WWW_URL', 'https://quillmar.org')
  const { row } = draw(message)
  expect(row.textContent).toBe(text)
  expect([...row.querySelectorAll('img')].map(({ src }) => src.replace(/\?size.*/, ''))).toEqual(urls)
})

it('shows the address itself when there is no picture', () => {
  vi.stubEnv('QUILLMAR_APP_WWW_URL', 'https://quillmar.org')
  const { row } = draw(say(`${OURS}1`, { version: '1.1' }))
  act(() => void row.querySelector('img')!.dispatchEvent(new Event('error')))
  expect(row.querySelector('img')).toBeNull()
  expect(screen.getByRole('link', { name: `${OURS}1` })).toBeTruthy()
})

const VIOLATION = 'This message may violate our guidelines'
const HIDDEN = 'This message is hidden'
const sticker = createStickerMessage(KIM, 'Sunny', 'https://a.org/sunny.png')

const warnOf = (warning: string) => `HiHide message${warning}Dismiss`
it.each<[string, Partial<ChatMessage>, Surroundings, string]>([
  ['allowed', { moderationStatus: 'allow' }, {}, 'Hi'],
  ['flagged', { moderationStatus: 'flagged' }, {}, warnOf(VIOLATION)],
  ['under review', { moderationStatus: 'pending_review' }, {}, warnOf(VIOLATION)],
  ['reported by its own id', { id: 'm1' }, { reported: 'm1' }, warnOf(VIOLATION)],
  ['reported by the server’s id', { chatv2MessageId: '7' }, { reported: '7' }, warnOf(VIOLATION)],
  ['a flagged sticker', { ...sticker, moderationStatus: 'flagged' }, {}, ''],
  ['from somebody who is blocked', {}, { blocked: 'kim' }, `${HIDDEN}Show message`],
  ['flagged, too', { moderationStatus: 'flagged' }, { blocked: 'kim' }, `${VIOLATION}Show message`],
  [
    'a new sticker of theirs',
    { ...sticker, moderationStatus: 'pending_review' },
    { blocked: 'kim' },
    `${HIDDEN}Show message`,
  ],
  ['from somebody who has blocked the person', {}, { blockedBy: 'kim' }, 'Hi'],
])('%s: shows with the right warning, or not at all', (_, state, around, text) => {
  expect(draw(say('Hi', state), around).row.textContent).toBe(text)
})

it('a message from somebody who is blocked shows to a reader who asks for it, and stays visible', async () => {
  const message = say('Rude')
  const { user } = draw(message, { blocked: 'kim' })
  await user.click(screen.getByRole('button', { name: 'Show message' }))
  cleanup()
  expect(draw(message, { blocked: 'kim' }).row.textContent).toBe(warnOf(HIDDEN).replace('Hi', 'Rude'))
})

it('hides what a message with a warning says, shows it again, and forgets the warning for 30 days', async () => {
  const message = say('Rude', { moderationStatus: 'flagged' })
  const press = async (name: string) => {
    const { row, user } = draw(message)
    await user.click(screen.getByRole('button', { name }))
    const { textContent } = row
    cleanup()
    return textContent
  }
  expect(await press('Hide message')).toBe(`${VIOLATION}Show message`)
  expect(await press('Show message')).toBe(`RudeHide message${VIOLATION}Dismiss`)
  expect(HiddenContentStore.getStore()).toEqual({})
  expect(await press('Dismiss')).toBe('Rude')
  expect(draw(message).row.textContent).toBe('Rude')
  expect(trackClientAction.mock.calls).toEqual(
    ['HideChatMessage', 'RevealChatMessage', 'DismissContentWarning'].map((action) => [
      action,
      { channelId: 'c1', messageId: message.chatv2MessageId, senderId: 'kim' },
    ]),
  )

  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + HIDDEN_CONTENT_TTL_MS + TimeMs.MINUTE)
  act(() => HiddenContentStore.setEntityState('message', 'another', 'hidden'))
  expect(screen.getByText(VIOLATION)).toBeTruthy()
})

it.each([
  ['that the server has', say('Hi')],
  ['that could not be sent', { ...write('Hi'), failedToSend: true }],
  ['whose picture is being sent', { ...write('Hi'), attachments: [{ type: '', url: '' }] }],
])('offers the actions of a message %s to the keyboard', async (_, message) => {
  const { user } = draw(message)
  await user.tab()
  await user.keyboard('{Enter}')
  expect(dialogs.showMessageActionDrawer).toHaveBeenCalledExactlyOnceWith(message)
})

it('offers nothing for a text that is being sent', () => {
  draw(write('Hi'))
  expect(screen.queryByRole('button')).toBeNull()
})

let manager: ChatManager

/** Shows what is sent through `manager`. */
function Sent() {
  const environment = useRelayEnvironment()
  ;[manager] = useState(() => new ChatManager(environment, { id: 'ada-bruno' }))
  const { messages, unsent } = useSyncExternalStore(manager.store.subscribe, manager.store.get)
  return (
    <ChatContext value={{ channelId: 'ada-bruno', manager }}>
      {[...messages, ...unsent].map((message) => (
        <MessageListItem
          key={message.id}
          message={message}
          isFirstMessageInGroup={false}
          isHighlighted={false}
        />
      ))}
    </ChatContext>
  )
}

it('an undelivered text can be copied and sent again, and its note can be dismissed', async () => {
  const copy = vi.spyOn(EmbeddablePlugins.Clipboard, 'write').mockResolvedValue()
  vi.spyOn(console, 'error').mockReturnValue()
  const { user, container } = renderWithBackend(<Sent />)
  const refusal = Object.assign(new Error('No'), { extensions: { display: false } })
  const publish = vi.fn().mockRejectedValueOnce(refusal).mockRejectedValueOnce(refusal).mockResolvedValue('7')
  await act(() => manager.outbox.send(write('Long and dear'), publish))
  await user.click(await screen.findByRole('button', { name: 'Copy Text' }))
  expect(copy).toHaveBeenCalledExactlyOnceWith({ string: 'Long and dear' })

  await user.click(screen.getByRole('button', { name: 'Send again' }))
  await user.click(await screen.findByRole('button', { name: 'Dismiss this note' }))
  await waitFor(() => expect(container.textContent).toBe('Long and dear'))
})

it('is not drawn again when others change', () => {
  const [first, second] = [say('One'), say('Two')]
  const list = (messages: ChatMessage[]) => (
    <ChatDialogsContext value={dialogs}>
      {messages.map((message) => (
        <MessageListItem
          key={message.id}
          message={message}
          isFirstMessageInGroup={false}
          isHighlighted={false}
        />
      ))}
    </ChatDialogsContext>
  )
  const { rerender } = renderWithBackend(list([first, second]))
  vi.mocked(dialogs.messageHasActions).mockClear()
  const edited = { ...second, hasBeenEdited: true }
  rerender(list([first, edited]))
  expect(vi.mocked(dialogs.messageHasActions).mock.calls).toEqual([[edited]])
})

it('a note about a removed message leads to the reason', async () => {
  draw(createBotMessage('MESSAGE_REMOVED', say('Rude')))
  expect(screen.getByText('This message has been removed')).toBeTruthy()
  expect(screen.getByRole('button', { name: 'View details' })).toBeTruthy()
  expect(screen.queryByRole('button', { name: 'Send again' })).toBeNull()
})
