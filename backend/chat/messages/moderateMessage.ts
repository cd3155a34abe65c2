import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import { createRemovedContent } from '../../accounts/removed-content/RemovedContent'
import type { BackendData } from '../../subjects'
import { topicsOfChannel } from '../topicsOfChannel'
import type { StoredMessage } from './StoredMessage'

/** Moderation has judged a message. A flagged one is taken down, and its author learns why. */
export function moderateMessage(
  data: BackendData,
  channelId: string,
  message: StoredMessage,
  moderationStatus: StoredMessage['moderationStatus'],
  reason: string,
): void {
  const { messageId, senderId } = message
  message.moderationStatus = moderationStatus
  data.removedContents = data.removedContents.filter(({ content }) => content?.id !== messageId)
  if (moderationStatus === 'flagged') {
    const removed = createRemovedContent(senderId, 'TEXT_MESSAGE', reason, { id: messageId, message })
    data.removedContents.push(removed)
  }
  data.realtime.publish(topicsOfChannel(channelId).topicId, PushJsonAction.MODERATION, {
    chatv2MessageId: messageId,
    moderationStatus,
  })
}
