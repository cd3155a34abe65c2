import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import type { Channel } from './chat'
import { countUnread, countUnreadIn, getLastMessageTime } from './unread'

/** Whoever has declined a conversation hears nothing more of it. */
export const getListeners = ({ memberIds, requests }: Channel) =>
  memberIds.filter((id) => requests?.[id] !== 'declined')

/** Tells all devices of these people what has become of a conversation in their lists, or of a request. */
export function publishConversation(
  data: BackendData,
  channel: Channel,
  change: 'added' | 'changed' | 'removed',
  personIds = getListeners(channel),
): void {
  for (const id of personIds) {
    const topic = topicOfPerson({ id })
    data.realtime.publish(topic, PushJsonAction.CONVERSATION_UPDATED, { channelId: channel.id, change })
    // What was unread there doesn't count any more.
    if (change === 'removed')
      data.realtime.publish(topic, PushJsonAction.USER_DM_UNREAD_COUNT, {
        unreadDirectMessagesCount: countUnread(data, id),
      })
  }
}

/** Tells all devices of these people what is unread in a conversation, and whether somebody has just written there. */
export function publishUnread(
  data: BackendData,
  channel: Channel,
  { personIds = getListeners(channel), hasNewMessage = false } = {},
): void {
  for (const id of personIds) {
    data.realtime.publish(topicOfPerson({ id }), PushJsonAction.DM_UNREAD_COUNT, {
      channelId: channel.id,
      lastMessageSent: getLastMessageTime(data, channel) ?? undefined,
      unreadMessageCount: countUnreadIn(data, channel, id),
      unreadDirectMessagesCount: countUnread(data, id),
      hasNewMessage,
    })
  }
}
