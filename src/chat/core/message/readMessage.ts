import { flag, number, optional, type Reader, record, text, textOrNone } from '@/core/realtime/jsonReaders'
import { parseTimestampMs } from '@/core/time/parseTimestampMs'
import type { ChatMessage, ChatMessageMetadata, ChatSender } from './ChatMessage'
import { ChatMessageType } from './ChatMessageType'
import { isMessageId } from './messageId'

/** In these, the app itself speaks to the person. Nobody else may do so in its name. */
const OWN_TYPES: readonly unknown[] = [
  ChatMessageType.LOCAL_MESSAGE,
  ChatMessageType.LOCAL_ERROR_MESSAGE,
  ChatMessageType.BOT_MESSAGE,
]

/** These show as from the app, whoever is named as their sender, so the server may name nobody. */
const RAID_NEWS: readonly unknown[] = [
  ChatMessageType.MRL_RAID_LOBBY_CHAT_WELCOME,
  ChatMessageType.MRL_RAID_INVITE_RECEIVED,
  ChatMessageType.MRL_RAID_COMPLETED,
]

/** Leaves out entries that can't be read. */
const entriesOf =
  <Item>(read: Reader<Item>) =>
  (value: unknown): Item[] =>
    (Array.isArray(value) ? value : []).flatMap((item) => optional(read)(item) ?? [])

const readMentions = entriesOf(
  record({
    id: text,
    username: text,
    displayName: optional(text),
    avatarUrl: optional(text),
    amIBlocked: optional(flag),
  }),
)
const readHashtags = entriesOf(
  record({ id: text, name: text, channelId: optional(text), clubId: optional(text) }),
)
const readBadges = entriesOf(record({ badgeType: text, alias: text }))
const readClubRoles = entriesOf(record({ id: text, name: text }))

const readSender = record<ChatSender>({
  id: textOrNone,
  name: textOrNone,
  avatar: optional(text),
  color: optional(text),
  badges: readBadges,
  clubRoles: readClubRoles,
})

const readAttachments = entriesOf(
  record({
    type: text,
    url: text,
    metadata: record({ width: optional(number), height: optional(number) }),
  }),
)
const readReactions = entriesOf(
  record({ me: flag, count: number, emoji: record({ name: text, id: optional(text) }) }),
)

/** Checks what all types of messages share. What belongs to one type alone is left for its own card to check. */
export const readMetadata = (value: unknown): ChatMessageMetadata => {
  const { noteKey: _, originalMessage: __, ...metadata } = Object(value)
  return {
    ...metadata,
    markdown: optional(text)(metadata.markdown),
    mentions: readMentions(metadata.mentions),
    hashtags: readHashtags(metadata.hashtags),
  }
}

const readPinner = optional(record({ id: text, displayName: text }))

/**
 * Reads a message from the server, whether from the history or from a push. Returns nothing if it lacks what every
 * message has. Everything in it was written by somebody's client.
 */
export function readMessage(value: unknown): ChatMessage | undefined {
  const message = Object(value)
  const { id, version, category, content, sentAt, chatv2MessageId } = message
  const sender = readSender(message.sender)
  const hasSender = sender.id || RAID_NEWS.includes(message.messageType)
  const isWhole = [id, version, category, content].every((part) => typeof part === 'string')
  if (!isWhole || !id || !version || !category || !sentAt || !hasSender || !isMessageId(chatv2MessageId))
    return
  if (OWN_TYPES.includes(message.messageType)) return
  return {
    id,
    chatv2MessageId,
    version,
    category,
    messageType: String(message.messageType),
    sender,
    sentAt: parseTimestampMs(sentAt),
    content,
    metadata: readMetadata(message.metadata),
    attachments: readAttachments(message.attachments),
    reactions: readReactions(message.reactions),
    hasBeenEdited: message.hasBeenEdited === true,
    isPinned: message.isPinned === true,
    pinnedByUser: readPinner(message.pinnedByUser),
    moderationStatus: textOrNone(message.moderationStatus),
  }
}
