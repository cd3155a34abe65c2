import { PushJsonAction } from '../../../src/core/realtime/PushJsonAction'
import type { BackendData } from '../../subjects'
import { topicsOfChannel } from '../topicsOfChannel'
import type { StoredMessage } from './StoredMessage'

/** Takes a message down or puts it back, for everybody who reads the conversation. */
export function judgeMessage(
  { realtime }: BackendData,
  channelId: string,
  message: StoredMessage,
  moderationStatus: StoredMessage['moderationStatus'],
): void {
  message.moderationStatus = moderationStatus
  realtime.publish(topicsOfChannel(channelId).topicId, PushJsonAction.MODERATION, {
    chatv2MessageId: message.messageId,
    moderationStatus,
  })
}
