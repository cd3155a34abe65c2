import { range } from 'es-toolkit'
import { expect, it } from 'vitest'
import type { ChatMessage } from '../message/ChatMessage'
import { createBotMessage, createLocalMessage, createMarkdownMessage } from '../message/chatMessageBuilders'
import {
  addPage,
  applyChanges,
  CHAT_MESSAGE_LIMIT,
  closeGap,
  type LoadedMessages,
  type MessageChange,
  startWith,
  withGap,
} from './LoadedMessages'

const BRUNO = { id: 'bruno', username: 'Bruno' }

/** The text of a message is its number, which is also its server id. */
const createMessage = (number: number | string, changes: Partial<ChatMessage> = {}): ChatMessage => ({
  ...createMarkdownMessage(String(number), BRUNO, {}),
  id: `by-${number}`,
  sentAt: 0,
  chatv2MessageId: typeof number === 'number' ? String(number) : undefined,
  ...changes,
})

const load = (from: number, to: number, ends: Partial<LoadedMessages> = {}): LoadedMessages => ({
  messages: range(from, to + 1).map((number) => createMessage(number)),
  unsent: [],
  hasOlder: false,
  hasNewer: false,
  ...ends,
})

/** "…" stands where there is more, "|" before what is unsent. */
const show = ({ messages, unsent, hasOlder, hasNewer }: LoadedMessages) =>
  [
    hasOlder && '…',
    ...messages.map(({ content }) => content),
    hasNewer && '…',
    unsent.length > 0 && '|',
    ...unsent.map(({ content, metadata }) => (metadata.originalMessage ? 'note' : content)),
  ]
    .filter(Boolean)
    .join(' ')

const apply = (loaded: LoadedMessages, ...changes: MessageChange[]) =>
  show(applyChanges(loaded, changes, false))

const unsent = createMessage('unsent')
const undelivered = { unsent: [unsent, createBotMessage('MESSAGE_COULD_NOT_BE_DELIVERED', unsent)] }

it.each<[string, string, LoadedMessages, MessageChange[]]>([
  ['stands where the server says', '1 2 3 4', load(1, 3), [{ add: createMessage(4) }]],
  ['may arrive after later ones', '1 2 3', load(2, 3), [{ add: createMessage(1) }]],
  ['stands before unsent ones', '1 2 | unsent note', load(1, 1, undelivered), [{ add: createMessage(2) }]],
  ['is there only once', '1 2', load(1, 2), [{ add: createMessage(2) }]],
  [
    'waits if newer ones are still to be loaded',
    '1 2 …',
    load(1, 2, { hasNewer: true }),
    [{ add: createMessage(9) }],
  ],
  ['waits if it belongs further up', '… 5 6', load(5, 6, { hasOlder: true }), [{ add: createMessage(2) }]],
  [
    'replaces its unsent copy and the note about that',
    '1 unsent',
    load(1, 1, undelivered),
    [{ add: { ...unsent, chatv2MessageId: '2' } }],
  ],
  [
    'changes nothing if it has the id of somebody else’s',
    '1 2',
    load(1, 2),
    [{ add: createMessage(2, { content: 'forged', sender: { id: 'farid', name: '' } }) }],
  ],
  [
    'does not undo an edit when it is repeated',
    '1 edited',
    load(1, 2),
    [
      { id: '2', change: (message) => ({ ...message, content: 'edited', hasBeenEdited: true }) },
      { add: createMessage(2) },
    ],
  ],
  [
    'can be an answer that only this device shows, which keeps its place',
    '1 2 answer 3',
    load(1, 2),
    [{ add: createLocalMessage('answer', BRUNO, '2') }, { add: createMessage(3) }],
  ],
])('a message %s', (_, result, loaded, changes) => expect(apply(loaded, ...changes)).toBe(result))

it('colours the name above a new message like those above the sender’s earlier ones', () => {
  const sender = { id: 'bruno', name: 'Bruno', clubRoles: [{ id: 'club-Owner', name: 'Owner' }] }
  const loaded = { ...load(1, 0), messages: [createMessage(1, { sender }), createMessage(2)] }
  const { messages, unsent } = applyChanges(
    loaded,
    [3, 'unsent'].map((number) => ({ add: createMessage(number) })),
    false,
  )
  for (const message of [messages.at(-1), unsent[0]]) expect(message?.sender.clubRoles).toBe(sender.clubRoles)
})

it('keeps the same objects for messages that do not change', () => {
  const loaded = load(1, 3)
  const page = { messages: load(1, 3).messages, hasMore: false }
  expect(applyChanges(loaded, [{ remove: '2' }], false).messages[1]).toBe(loaded.messages[2])
  expect(addPage({ ...loaded, hasOlder: true }, page, 'up').messages[0]).toBe(loaded.messages[0])
})

it('keeps what somebody is reading in a full list: new messages wait after its end', () => {
  const full = load(1, CHAT_MESSAGE_LIMIT)
  const news = [{ add: createMessage(CHAT_MESSAGE_LIMIT + 1) }]
  expect(applyChanges(full, news, true)).toEqual({ ...full, hasNewer: true })
  const followed = applyChanges(full, news, false)
  expect(followed).toMatchObject({ hasOlder: true, hasNewer: false })
  expect(followed.messages.map(({ content }) => content)).toEqual(
    range(2, CHAT_MESSAGE_LIMIT + 2).map(String),
  )
})

it('cuts a full list at the end further away from the new page', () => {
  const loaded = load(300, 549, { hasOlder: true })
  const older = addPage(loaded, { messages: load(251, 300).messages, hasMore: true }, 'up')
  expect([older.messages[0]?.content, older.messages.at(-1)?.content, older.hasNewer]).toEqual([
    '251',
    '500',
    true,
  ])
})

it('does not fill up with notices that only some people see', () => {
  const notices = range(2, 402).map((number) => createMessage(number, { messageType: 'user-action' }))
  const loaded = { ...load(402, 402), messages: [...notices, createMessage(402)], hasOlder: true }
  const whole = addPage(loaded, { messages: [createMessage(1)], hasMore: false }, 'up')
  expect([whole.messages.length, whole.hasOlder, whole.hasNewer]).toEqual([402, false, false])
})

it.each<[string, string, LoadedMessages]>([
  [
    'a page above, without what was deleted there',
    '2 3 5 6',
    addPage(
      load(4, 6, { hasOlder: true }),
      { messages: [2, 3, 5].map((n) => createMessage(n)), hasMore: false },
      'up',
    ),
  ],
  [
    'an empty page, where everything earlier was deleted',
    '5 6',
    addPage(load(5, 6, { hasOlder: true }), { messages: [], hasMore: false }, 'up'),
  ],
  [
    'another part, and keeps what is unsent',
    '… 4 5 … | unsent note',
    startWith(load(1, 2, undelivered), load(4, 5, { hasOlder: true, hasNewer: true })),
  ],
  [
    'what was missed, without what was deleted meanwhile, even if that was the last message',
    '1 2 4',
    closeGap(withGap(load(1, 5)), { ...load(1, 2), messages: [1, 2, 4].map((n) => createMessage(n)) }, false),
  ],
  [
    'what was missed, where that is more than one page',
    '… 1 2 3 4 5 …',
    closeGap(withGap(load(1, 3, { hasOlder: true })), load(2, 5, { hasOlder: true, hasNewer: true }), true),
  ],
  [
    'what was missed, without what has arrived since and may have a gap before it',
    '1 2 3 …',
    closeGap(load(1, 9, { gapAfter: '2' }), load(1, 3, { hasNewer: true }), true),
  ],
  [
    'what was missed, but not beyond a gap, where the person’s own message had arrived first',
    '1 2 …',
    closeGap(
      withGap({ ...load(1, 2), messages: [1, 2, 9].map((n) => createMessage(n)) }),
      load(5, 9, { hasOlder: true }),
      true,
    ),
  ],
  [
    'what was missed, without older messages that may have changed',
    '… 3 4 5',
    closeGap(withGap(load(1, 4)), load(3, 5, { hasOlder: true }), false),
  ],
  [
    'what was missed, with a way to older messages where no first page had loaded',
    '… 1 2 3 4 5',
    closeGap(withGap(load(4, 5)), load(1, 5, { hasOlder: true }), true),
  ],
  [
    'a page below, without a message that has the id of an earlier one',
    '1 2 4',
    addPage(
      load(1, 2, { hasNewer: true }),
      { messages: [createMessage(3, { id: 'by-1' }), createMessage(4)], hasMore: false },
      'down',
    ),
  ],
  [
    'a message that had only seemed undelivered',
    '1 unsent',
    closeGap(
      withGap(load(1, 1, undelivered)),
      { ...load(1, 1), messages: [createMessage(1), { ...unsent, chatv2MessageId: '2' }] },
      false,
    ),
  ],
])('takes in %s', (_, result, loaded) => expect(show(loaded)).toBe(result))
