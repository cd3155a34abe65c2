import { chunk, isEqual, partition, uniqBy } from 'es-toolkit'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { compareMessageIds } from '../message/messageId'

/** The longest list, in messages. */
export const CHAT_MESSAGE_LIMIT = 250

/** Not everybody has a row for these. If they counted, hundreds of them would fill the list, and nobody would get past them. */
const UNCOUNTED: ReadonlySet<string> = new Set([
  ChatMessageType.USER_ACTION,
  ChatMessageType.MRL_RAID_INVITE_RECEIVED,
])
const findCounted = (messages: readonly ChatMessage[]) =>
  messages.filter(({ messageType }) => !UNCOUNTED.has(messageType))

/** A part of a conversation, in the server's order. */
export interface LoadedWindow {
  readonly messages: readonly ChatMessage[]
  readonly hasOlder: boolean
  readonly hasNewer: boolean
}

/** The part that is open, with the notes of this device in between. */
export interface LoadedMessages extends LoadedWindow {
  /** What the server does not have yet, in the order of writing, each with the note about it. They come last. */
  readonly unsent: readonly ChatMessage[]
  /**
   * The server id of the last message before pushes were lost: others may be missing behind it until the app has caught up.
   * Empty before anything is loaded. Undefined while nothing is missing.
   */
  readonly gapAfter?: string
}

export const NO_MESSAGES: LoadedMessages = {
  messages: [],
  unsent: [],
  hasOlder: false,
  hasNewer: false,
  gapAfter: '',
}

/** "up" is towards older messages, "down" towards newer ones. */
export type Direction = 'up' | 'down'

/** The server's id of the message at one end: "up" of the oldest, "down" of the newest. */
export const findEnd = ({ messages }: LoadedMessages, direction: Direction): string | undefined => {
  const isThere = ({ chatv2MessageId }: ChatMessage) => chatv2MessageId !== undefined
  const end = direction === 'up' ? messages.find(isThere) : messages.findLast(isThere)
  return end?.chatv2MessageId
}

/** As the server gives it: the oldest message comes first. */
export interface MessagePage {
  readonly messages: readonly ChatMessage[]
  /** Whether there are more in the direction in which it was asked for. */
  readonly hasMore: boolean
}

/**
 * A page that is from before a change may come after it. Then the change is applied once more, so a second time must do no
 * harm. Messages are named by the id of their sender's device, or by that of the server.
 */
export type MessageChange =
  /** A new message, or news of a known one. */
  | { readonly add: ChatMessage }
  | { readonly remove: string }
  | { readonly id: string; readonly change: (message: ChatMessage) => ChatMessage }

const hasId = ({ id, chatv2MessageId }: ChatMessage, wanted: string) =>
  id === wanted || chatv2MessageId === wanted

/** Where a message stands. A note has the place of its message, and comes right behind it. */
const getPlace = ({ chatv2MessageId, place }: ChatMessage): string => chatv2MessageId ?? place ?? ''

const inOrder = (messages: readonly ChatMessage[]): ChatMessage[] =>
  messages.toSorted((a, b) => compareMessageIds(getPlace(a), getPlace(b)))

const isNoteAbout = (id: string, { metadata }: ChatMessage) => metadata.originalMessage?.id === id

/** A message leaves with the note about it. */
const withoutUnsent = (unsent: readonly ChatMessage[], isGone: (id: string) => boolean) =>
  unsent.some(({ id }) => isGone(id))
    ? unsent.filter(({ id, metadata }) => !isGone(id) && !isGone(metadata.originalMessage?.id ?? ''))
    : unsent

/** Cuts a list to its limit, at the end that nobody reads. */
function cut(loaded: LoadedMessages, keeps: 'oldest' | 'newest'): LoadedMessages {
  const { messages } = loaded
  const counted = findCounted(messages)
  if (counted.length <= CHAT_MESSAGE_LIMIT) return loaded
  return keeps === 'newest'
    ? {
        ...loaded,
        messages: messages.slice(messages.indexOf(counted.at(-CHAT_MESSAGE_LIMIT)!)),
        hasOlder: true,
      }
    : {
        ...loaded,
        messages: messages.slice(0, messages.indexOf(counted[CHAT_MESSAGE_LIMIT]!)),
        hasNewer: true,
      }
}

/** What the push gateway, or a late answer, says of a known message: only what was written, and perhaps before an edit. */
function takeNews(known: ChatMessage, news: ChatMessage): ChatMessage {
  const { chatv2MessageId = news.chatv2MessageId } = known
  const arrived = { ...known, chatv2MessageId, failedToSend: undefined }
  if (known.hasBeenEdited && !news.hasBeenEdited) return arrived
  const metadata = { ...known.metadata, ...news.metadata }
  return { ...arrived, content: news.content, metadata, hasBeenEdited: news.hasBeenEdited }
}

/** Puts a message to its place, if that is in the loaded part. Whoever reads further up keeps what they read. */
function insert(loaded: LoadedMessages, message: ChatMessage, isReadingOlder: boolean): LoadedMessages {
  const { messages, hasOlder, hasNewer } = loaded
  const [first, last] = [messages[0], messages.at(-1)]
  const place = getPlace(message)
  if (first && hasOlder && compareMessageIds(place, getPlace(first)) < 0) return loaded
  const isNewest = !last || compareMessageIds(place, getPlace(last)) >= 0
  if (isNewest && hasNewer) return loaded
  if (isNewest && isReadingOlder && findCounted(messages).length >= CHAT_MESSAGE_LIMIT)
    return { ...loaded, hasNewer: true }
  const all = [...messages, message]
  return cut({ ...loaded, messages: isNewest ? all : inOrder(all) }, isReadingOlder ? 'oldest' : 'newest')
}

/** Only the history says which roles a sender has in the club. Their new messages take them from there. */
function withKnownRoles({ messages }: LoadedMessages, message: ChatMessage): ChatMessage {
  const { sender } = message
  if (sender.clubRoles?.length) return message
  const known = messages.findLast((other) => other.sender.id === sender.id && other.sender.clubRoles?.length)
  return known ? { ...message, sender: { ...sender, clubRoles: known.sender.clubRoles } } : message
}

function add(loaded: LoadedMessages, news: ChatMessage, isReadingOlder: boolean): LoadedMessages {
  const { messages, unsent } = loaded
  const message = withKnownRoles(loaded, news)
  const known = [...messages, ...unsent].find(({ id }) => id === message.id)
  // Somebody else's device may have copied the id.
  if (known && known.sender.id !== message.sender.id) return loaded
  if (known && messages.includes(known)) {
    return {
      ...loaded,
      messages: messages.map((other) => (other === known ? takeNews(known, message) : other)),
    }
  }
  if (getPlace(message)) {
    const arrived = { ...loaded, unsent: withoutUnsent(unsent, (id) => id === message.id) }
    return insert(arrived, known ? takeNews(known, message) : message, isReadingOlder)
  }
  if (known) return loaded
  const about = unsent.findIndex(({ id }) => isNoteAbout(id, message))
  // When the note is applied to a page once more, its message may have arrived.
  if (about < 0 && message.metadata.originalMessage) return loaded
  return { ...loaded, unsent: unsent.toSpliced(about < 0 ? unsent.length : about + 1, 0, message) }
}

function change(loaded: LoadedMessages, wanted: string, by: (message: ChatMessage) => ChatMessage) {
  const changeIn = (list: readonly ChatMessage[]) =>
    list.some((message) => hasId(message, wanted))
      ? list.map((message) => (hasId(message, wanted) ? by(message) : message))
      : list
  return { ...loaded, messages: changeIn(loaded.messages), unsent: changeIn(loaded.unsent) }
}

const remove = (loaded: LoadedMessages, id: string): LoadedMessages => ({
  ...loaded,
  messages: loaded.messages.filter((message) => !hasId(message, id)),
  unsent: withoutUnsent(loaded.unsent, (unsentId) => unsentId === id),
})

/** Messages that do not change stay the same objects, so their rows are not drawn again. */
export const applyChanges = (
  loaded: LoadedMessages,
  changes: readonly MessageChange[],
  isReadingOlder: boolean,
): LoadedMessages =>
  changes.reduce((loaded, news) => {
    if ('add' in news) return add(loaded, news.add, isReadingOlder)
    return 'change' in news ? change(loaded, news.id, news.change) : remove(loaded, news.remove)
  }, loaded)

/** Whoever has sent pictures goes on seeing those on their device, which need not load. */
const refresh = (known: ChatMessage | undefined, fresh: ChatMessage): ChatMessage => {
  if (!known || known.sender.id !== fresh.sender.id) return fresh
  const { attachments } = known.attachments.length ? known : fresh
  const refreshed = { ...fresh, attachments }
  return isEqual(refreshed, known) ? known : refreshed
}

/** Adds a part that touches what is loaded. Where it reaches, it is right: what it lacks there was deleted. */
function merge({ messages, unsent, ...ends }: LoadedMessages, part: LoadedWindow): LoadedMessages {
  const known = new Map([...messages, ...unsent].map((message) => [message.id, message]))
  const fresh = part.messages.map((message) => refresh(known.get(message.id), message))
  const [first, last] = [part.messages[0], part.messages.at(-1)]
  const isInPart = (place: string) =>
    (!part.hasOlder || (first && compareMessageIds(place, getPlace(first)) >= 0)) &&
    (!part.hasNewer || (last && compareMessageIds(place, getPlace(last)) <= 0))
  const kept = messages.filter(({ chatv2MessageId }) => !chatv2MessageId || !isInPart(chatv2MessageId))
  const freshIds = new Set(fresh.map(({ id }) => id))
  return {
    ...ends,
    // Of two with the same id, somebody has copied the later one's.
    messages: uniqBy(inOrder([...fresh, ...kept]), ({ id }) => id),
    unsent: withoutUnsent(unsent, (id) => freshIds.has(id)),
  }
}

/** So many new messages a slow phone draws in one frame while somebody scrolls, and they don't notice. */
export const MESSAGES_AT_ONCE = 5

/** Divides a page, beginning with what is nearest to the messages to which it will be added. */
export function divide({ messages, hasMore }: MessagePage, direction: Direction): MessagePage[] {
  const nearestFirst = direction === 'up' ? messages.toReversed() : messages
  const parts = chunk(nearestFirst, MESSAGES_AT_ONCE).map((part) => ({
    messages: direction === 'up' ? part.toReversed() : part,
    hasMore: true,
  }))
  return [...parts.slice(0, -1), { messages: parts.at(-1)?.messages ?? [], hasMore }]
}

/** Adds the next page, or a part of it, at one end. */
export function addPage(
  loaded: LoadedMessages,
  { messages, hasMore }: MessagePage,
  direction: Direction,
): LoadedMessages {
  if (direction === 'up') {
    const longer = merge(loaded, { messages, hasOlder: hasMore, hasNewer: true })
    return cut({ ...longer, hasOlder: hasMore }, 'oldest')
  }
  const longer = merge(loaded, { messages, hasOlder: true, hasNewer: hasMore })
  // What was missed behind the old end is there now.
  const isGapAtEnd = loaded.gapAfter && loaded.gapAfter === findEnd(loaded, 'down')
  const gapAfter = isGapAtEnd ? findEnd(longer, 'down') : loaded.gapAfter
  return cut({ ...longer, hasNewer: hasMore, gapAfter }, 'newest')
}

/** Adds a part that has just been asked for. It closes the gap, and says whether there is more beyond either end. */
const takeIn = (loaded: LoadedMessages, part: LoadedWindow): LoadedMessages => ({
  ...merge(loaded, part),
  hasOlder: part.hasOlder,
  hasNewer: part.hasNewer,
  gapAfter: undefined,
})

/** Begins anew with another part. */
export function startWith(loaded: LoadedMessages, part: LoadedWindow): LoadedMessages {
  const ids = new Set(part.messages.map(({ id }) => id))
  return takeIn({ ...loaded, messages: loaded.messages.filter(({ id }) => ids.has(id)) }, part)
}

/** The newest messages without this device's notes between them, or none where the end of the conversation is not loaded. */
export const keepNewest = (loaded: LoadedMessages, count: number): LoadedMessages => {
  if (loaded.hasNewer || loaded.gapAfter === '' || !count) return { ...NO_MESSAGES, unsent: loaded.unsent }
  const sent = loaded.messages.filter(({ chatv2MessageId }) => chatv2MessageId)
  return { ...loaded, messages: sent.slice(-count), hasOlder: loaded.hasOlder || sent.length > count }
}

/** Pushes were lost. */
export const withGap = (loaded: LoadedMessages): LoadedMessages =>
  loaded.gapAfter === undefined ? { ...loaded, gapAfter: findEnd(loaded, 'down') ?? '' } : loaded

/**
 * Closes the gap with a part that was asked for since: the newest messages, or those around the gap. What is loaded further
 * up may have changed unheard, so it stays only while somebody reads it.
 */
export function closeGap(
  loaded: LoadedMessages,
  part: LoadedWindow,
  isReadingOlder: boolean,
): LoadedMessages {
  const first = part.messages[0]?.chatv2MessageId ?? ''
  const compare = (message: ChatMessage, id: string) => compareMessageIds(getPlace(message), id)
  const beforeGap = loaded.messages.filter((message) => compare(message, loaded.gapAfter ?? '') <= 0)
  const [above, within] = partition(beforeGap, (message) => part.hasOlder && compare(message, first) < 0)
  if (!isReadingOlder || !above.length) return takeIn({ ...loaded, messages: within }, part)
  const touches = within.some((message) => compare(message, first) === 0)
  // More was missed than the part has. It comes when the person scrolls there.
  if (!touches) return { ...loaded, messages: above, hasNewer: true, gapAfter: undefined }
  const whole = takeIn({ ...loaded, messages: beforeGap }, part)
  return cut({ ...whole, hasOlder: loaded.hasOlder }, 'oldest')
}
