import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { getMessageTime } from '../message/messageId'

export const MESSAGE_GROUP_SIZE_LIMIT = 100

/** What somebody says. All else stands alone: a card, a notice, or what a command says, which has no head. */
const GROUPED_MESSAGE_TYPES: ReadonlySet<string> = new Set([
  ChatMessageType.MARKDOWN,
  ChatMessageType.CANNED,
  ChatMessageType.STICKER,
  ChatMessageType.BOT_MESSAGE,
])

const getDay = (message: ChatMessage) => new Date(getMessageTime(message)).toDateString()

/**
 * What somebody writes on one day without a break is a group with one head. Gives the ids of the messages that begin one.
 * A very long group is divided from its end, so that its newest part is full.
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
