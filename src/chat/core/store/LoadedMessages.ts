import { chunk, isEqual, partition, uniqBy } from 'es-toolkit'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { compareMessageIds } from '../message/messageId'

/** How many messages a list holds at most. */
export const CHAT_MESSAGE_LIMIT = 250

/** Some people see no row for these. If they counted, hundreds could fill the list, with no way past them. */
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

/** The loaded part, with the notes of this device in between. */
export interface LoadedMessages extends LoadedWindow {
  /**
   * Messages that the server doesn't have yet, in the order in which they were written, each followed by any note about
   * it. They come last in the list.
   */
  readonly unsent: readonly ChatMessage[]
  /**
   * The server id of the last message before pushes were lost. Until the app has caught up, others may be missing after
   * it. Empty before anything is loaded, and undefined while nothing is missing.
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

/** The server id of the message at one end: the oldest for "up", the newest for "down". */
export const findEnd = ({ messages }: LoadedMessages, direction: Direction): string | undefined => {
  const isOnServer = ({ chatv2MessageId }: ChatMessage) => chatv2MessageId !== undefined
  const end = direction === 'up' ? messages.find(isOnServer) : messages.findLast(isOnServer)
  return end?.chatv2MessageId
}

/** As the server gives it: the oldest message comes first. */
export interface MessagePage {
  readonly messages: readonly ChatMessage[]
  /** Whether there are more in the direction in which it was asked for. */
  readonly hasMore: boolean
}

/**
 * A page may arrive after a change that it doesn't include yet. The change is then applied again, so applying it twice
 * must do no harm. Messages are identified either by the id from their sender's device or by the server's.
 */
export type MessageChange =
  /** A new message, or news of a known one. */
  | { readonly add: ChatMessage }
  | { readonly remove: string }
  | { readonly id: string; readonly change: (message: ChatMessage) => ChatMessage }

const hasId = ({ id, chatv2MessageId }: ChatMessage, wanted: string) =>
  id === wanted || chatv2MessageId === wanted

/** The server id by which a message is sorted. A note shares that of its message, and comes right after it. */
const getPlace = ({ chatv2MessageId, place }: ChatMessage): string => chatv2MessageId ?? place ?? ''

const inOrder = (messages: readonly ChatMessage[]): ChatMessage[] =>
  messages.toSorted((a, b) => compareMessageIds(getPlace(a), getPlace(b)))

const isNoteAbout = (id: string, { metadata }: ChatMessage) => metadata.originalMessage?.id === id

/** When a message goes, so does the note about it. */
const withoutUnsent = (unsent: readonly ChatMessage[], isGone: (id: string) => boolean) =>
  unsent.some(({ id }) => isGone(id))
    ? unsent.filter(({ id, metadata }) => !isGone(id) && !isGone(metadata.originalMessage?.id ?? ''))
    : unsent

/** Cuts a list down to its limit, at the end that nobody is reading. */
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

/** Updates a known message from a push or a late answer: only with what was written, perhaps before an edit. */
function applyUpdate(known: ChatMessage, news: ChatMessage): ChatMessage {
  const { chatv2MessageId = news.chatv2MessageId } = known
  const arrived = { ...known, chatv2MessageId, failedToSend: undefined }
  if (known.hasBeenEdited && !news.hasBeenEdited) return arrived
  const metadata = { ...known.metadata, ...news.metadata }
  return { ...arrived, content: news.content, metadata, hasBeenEdited: news.hasBeenEdited }
}

/** Inserts a message if its place is in the loaded part. What somebody is reading further up stays. */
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

/** Only messages from the history say which roles their sender has in the club. New ones copy them from there. */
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
      messages: messages.map((other) => (other === known ? applyUpdate(known, message) : other)),
    }
  }
  if (getPlace(message)) {
    const arrived = { ...loaded, unsent: withoutUnsent(unsent, (id) => id === message.id) }
    return insert(arrived, known ? applyUpdate(known, message) : message, isReadingOlder)
  }
  if (known) return loaded
  const about = unsent.findIndex(({ id }) => isNoteAbout(id, message))
  // When the note is applied again to a later page, its message may have arrived.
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

/** Keeps the pictures that a message already has: those sent from this device needn't load. */
const refresh = (known: ChatMessage | undefined, fresh: ChatMessage): ChatMessage => {
  if (!known || known.sender.id !== fresh.sender.id) return fresh
  const { attachments } = known.attachments.length ? known : fresh
  const refreshed = { ...fresh, attachments }
  return isEqual(refreshed, known) ? known : refreshed
}

/** Adds a part that adjoins or overlaps what is loaded. Messages that it lacks within its range were deleted. */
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
    // Where two have the same id, the later one has copied it.
    messages: uniqBy(inOrder([...fresh, ...kept]), ({ id }) => id),
    unsent: withoutUnsent(unsent, (id) => freshIds.has(id)),
  }
}

/** How many new messages a slow phone can draw in one frame without disturbing somebody who is scrolling. */
export const MESSAGES_AT_ONCE = 5

/** Divides a page into parts, beginning with the one that is nearest to the loaded messages. */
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
  // The page includes what was missed after the old end, so the gap moves to the new one.
  const isGapAtEnd = loaded.gapAfter && loaded.gapAfter === findEnd(loaded, 'down')
  const gapAfter = isGapAtEnd ? findEnd(longer, 'down') : loaded.gapAfter
  return cut({ ...longer, hasNewer: hasMore, gapAfter }, 'newest')
}

/** Adds a part that has just been loaded. It closes the gap, and says whether there is more beyond either end. */
const mergeLatest = (loaded: LoadedMessages, part: LoadedWindow): LoadedMessages => ({
  ...merge(loaded, part),
  hasOlder: part.hasOlder,
  hasNewer: part.hasNewer,
  gapAfter: undefined,
})

/** Replaces the loaded part with another one. */
export function startWith(loaded: LoadedMessages, part: LoadedWindow): LoadedMessages {
  const ids = new Set(part.messages.map(({ id }) => id))
  return mergeLatest({ ...loaded, messages: loaded.messages.filter(({ id }) => ids.has(id)) }, part)
}

/** Keeps only the newest messages, without this device's notes, or none if the end is not loaded. */
export const keepNewest = (loaded: LoadedMessages, count: number): LoadedMessages => {
  if (loaded.hasNewer || loaded.gapAfter === '' || !count) return { ...NO_MESSAGES, unsent: loaded.unsent }
  const sent = loaded.messages.filter(({ chatv2MessageId }) => chatv2MessageId)
  return { ...loaded, messages: sent.slice(-count), hasOlder: loaded.hasOlder || sent.length > count }
}

/** Marks a gap after the last message, because pushes were lost. */
export const withGap = (loaded: LoadedMessages): LoadedMessages =>
  loaded.gapAfter === undefined ? { ...loaded, gapAfter: findEnd(loaded, 'down') ?? '' } : loaded

/**
 * Closes the gap with a part that was loaded since: the newest messages, or those around the gap. Messages further up
 * may have changed unnoticed, so they stay only while somebody is reading them.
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
  if (!isReadingOlder || !above.length) return mergeLatest({ ...loaded, messages: within }, part)
  const touches = within.some((message) => compare(message, first) === 0)
  // More was missed than the part covers. It loads when the person scrolls there.
  if (!touches) return { ...loaded, messages: above, hasNewer: true, gapAfter: undefined }
  const whole = mergeLatest({ ...loaded, messages: beforeGap }, part)
  return cut({ ...whole, hasOlder: loaded.hasOlder }, 'oldest')
}
