import type { Channel } from '../../chat/chat'
import type { StoredMessage } from '../../chat/messages/StoredMessage'
import { findCalled, readCalledIds } from '../../chat/unread'
import type { Club } from '../../clubs/Club'
import type { BackendData } from '../../subjects'
import { ringPhones } from './ringPhones'

/** Notices of what somebody has done are no news, and an invitation to a group rings by itself. */
const SILENT = ['user-action', 'club-invitation']

/** A request rings once, however much somebody writes. */
const hasRequestRung = ({ pushNotifications }: BackendData, personId: string, channelId: string): boolean =>
  pushNotifications.rung.some(
    (ring) => ring.type === 'message_request' && ring.personId === personId && ring.channelId === channelId,
  )

function ringInConversation(data: BackendData, channel: Channel, message: StoredMessage): void {
  const { id: channelId, memberIds, requests = {} } = channel
  const { messageId: chatv2MessageId, senderId } = message
  const calledIds = readCalledIds(message)
  for (const id of memberIds.filter((id) => id !== senderId)) {
    if (!requests[id]) {
      const type = calledIds.includes(id) ? 'direct_message_mention' : 'direct_message'
      ringPhones(data, id, { type, senderId, channelId, chatv2MessageId })
    } else if (requests[id] === 'pending' && !hasRequestRung(data, id, channelId))
      ringPhones(data, id, { type: 'message_request', senderId, channelId })
  }
}

function ringInClub(data: BackendData, club: Club, channelId: string, message: StoredMessage): void {
  const { messageId: chatv2MessageId, senderId } = message
  const called = findCalled(data, channelId, message).map(({ id }) => id)
  const ring = {
    senderId,
    clubId: club.id,
    channelId,
    chatv2MessageId,
    quillmarPayload: `/clubs/${club.id}/${channelId}?messageId=${chatv2MessageId}`,
  }
  for (const id of club.memberIds.filter((id) => id !== senderId))
    ringPhones(data, id, { ...ring, type: called.includes(id) ? 'mention' : 'message_sent_activity_channel' })
}

/** Notifies those to whom somebody has written. */
export function ringForMessage(data: BackendData, channelId: string, message: StoredMessage): void {
  if (SILENT.includes(message.messageType)) return
  const conversation = data.chat.channels.find(({ id }) => id === channelId)
  const club = data.clubs.find(({ channels }) => channels.some(({ id }) => id === channelId))
  if (conversation) ringInConversation(data, conversation, message)
  if (club) ringInClub(data, club, channelId, message)
}
