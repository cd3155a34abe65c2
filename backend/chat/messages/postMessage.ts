import { MessageModerationStatus, MessageStatus } from '../../../src/core/realtime/payloads'
import type { Context } from '../../subject'
import { hasBlocked } from '../../users/blocks/hasBlocked'
import { moveToTop } from '../openConversation'
import { getRecipients, publishUnread } from '../publishConversation'
import { topicsOfChannel } from '../topicsOfChannel'
import { describePictures, describeSender } from './describeMessage'
import { notifyReaders } from './notifyReaders'
import type { StoredMessage, WrittenMessage } from './StoredMessage'

/** Stores a message and tells everybody in the conversation, including the sender's other devices. */
export function postMessage(
  context: Context,
  channelId: string,
  senderId: string,
  written: WrittenMessage,
): StoredMessage {
  const { badges, chat, messages, realtime } = context.data
  const message = messages.add(channelId, senderId, written)

  // The conversation moves to the top of everybody's list, even if they had put it away. People who have blocked the
  // sender hear nothing of it.
  const channel = chat.channels.find(({ id }) => id === channelId)
  const hearsOfIt = (id: string) => !hasBlocked(context.data, id, senderId)
  if (channel) moveToTop(context.data, channel, channel.memberIds.filter(hearsOfIt))

  const { name, avatar } = describeSender(context, message)
  const sender = { id: senderId, name, avatar, badges: badges.get(senderId).badges }
  const pushed = { ...written, ...describePictures(context, message), sender, reactions: [] }
  const { chatV2TopicId } = topicsOfChannel(channelId)
  realtime.publishMessage(chatV2TopicId, {
    messageId: BigInt(message.messageId),
    senderId,
    content: new TextEncoder().encode(JSON.stringify(pushed)),
    status: MessageStatus.MESSAGE_STATUS_ACTIVE,
    moderationStatus: MessageModerationStatus.MESSAGE_MODERATION_STATUS_OK,
  })
  // The channels of clubs are not among the conversations.
  if (channel)
    publishUnread(context.data, channel, {
      personIds: getRecipients(channel).filter(hearsOfIt),
      hasNewMessage: true,
    })
  else realtime.publishSignal(chatV2TopicId)
  notifyReaders(context.data, channelId, message)
  return message
}
