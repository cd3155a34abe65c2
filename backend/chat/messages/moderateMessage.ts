import { notifyOwner } from '../../accounts/removed-content/notifyOwner'
import { createRemovedContent } from '../../accounts/removed-content/RemovedContent'
import type { BackendData } from '../../subjects'
import { judgeMessage } from './judgeMessage'
import type { StoredMessage } from './StoredMessage'

/** Applies moderation's decision about a message. A flagged one is taken down, and its author learns why. */
export function moderateMessage(
  data: BackendData,
  channelId: string,
  message: StoredMessage,
  moderationStatus: StoredMessage['moderationStatus'],
  reason: string,
): void {
  const { messageId, senderId } = message
  data.removedContents = data.removedContents.filter(({ content }) => content?.id !== messageId)
  if (moderationStatus === 'flagged') {
    const content = { id: messageId, message, channelId }
    const removed = createRemovedContent(senderId, 'TEXT_MESSAGE', reason, content)
    data.removedContents.push(removed)
    notifyOwner(data, removed, 'content_violation')
  }
  judgeMessage(data, channelId, message, moderationStatus)
}
