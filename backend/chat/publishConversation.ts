import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import type { Channel } from './chat'
import { countUnread, countUnreadIn, getLastMessageTime } from './unread'

/** The members who hear of a conversation. Those who have declined it don't. */
export const getRecipients = ({ memberIds, requests }: Channel) =>
  memberIds.filter((id) => requests?.[id] !== 'declined')

/** Tells all of these people's devices what has happened to a conversation in their lists, or to a request. */
export function publishConversation(
  data: BackendData,
  channel: Channel,
  change: 'added' | 'changed' | 'removed',
  personIds = getRecipients(channel),
): void {
  for (const id of personIds) {
    const topic = topicOfPerson({ id })
    data.realtime.publish(topic, PushJsonAction.CONVERSATION_UPDATED, { channelId: channel.id, change })
    // Its unread messages no longer count.
    if (change === 'removed')
      data.realtime.publish(topic, PushJsonAction.USER_DM_UNREAD_COUNT, {
        unreadDirectMessagesCount: countUnread(data, id),
      })
  }
}

/**
 * Tells all of these people's devices how much is unread in a conversation, and whether somebody has just written
 * there.
 */
export function publishUnread(
  data: BackendData,
  channel: Channel,
  { personIds = getRecipients(channel), hasNewMessage = false } = {},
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
