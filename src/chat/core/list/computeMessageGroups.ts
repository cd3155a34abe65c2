import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { getMessageTime } from '../message/messageId'

export const MESSAGE_GROUP_SIZE_LIMIT = 100

/** What people say. Everything else stands alone: a card, a notice, or the answer to a command, which has no header. */
const GROUPED_MESSAGE_TYPES: ReadonlySet<string> = new Set([
  ChatMessageType.MARKDOWN,
  ChatMessageType.CANNED,
  ChatMessageType.STICKER,
  ChatMessageType.BOT_MESSAGE,
])

const getDay = (message: ChatMessage) => new Date(getMessageTime(message)).toDateString()

/**
 * Messages that one person writes in a row on the same day form a group with a single header. Returns the ids of the
 * messages that begin a group. A very long group is divided from its end, so that its newest part is full.
 */
export function computeMessageGroups(
  messages: readonly ChatMessage[],
  limit = MESSAGE_GROUP_SIZE_LIMIT,
): ReadonlySet<string> {
  const beginnings = new Set<string>()
  let size = 1
  for (let index = messages.length - 1; index >= 0; index--) {
    const [before, message] = [messages[index - 1], messages[index]!]
    const isTogether =
      before &&
      before.sender.id === message.sender.id &&
      GROUPED_MESSAGE_TYPES.has(before.messageType) &&
      GROUPED_MESSAGE_TYPES.has(message.messageType) &&
      size < limit &&
      getDay(before) === getDay(message)
    if (!isTogether) beginnings.add(message.id)
    size = isTogether ? size + 1 : 1
  }
  return beginnings
}
