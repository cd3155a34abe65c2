import type { StoredMessage } from '../../chat/messages/StoredMessage'
import { findCalled, findClubOf, readMentions } from '../../chat/unread'
import type { BackendData } from '../../subjects'
import { ringPhones } from './ringPhones'

/** Notices of what somebody has done are no news, and an invitation to a group rings by itself. */
const SILENT = ['user-action', 'club-invitation']

/** Notifies those to whom somebody has written. For mentions and requests, their notifications ring. */
export function ringForMessage(data: BackendData, channelId: string, message: StoredMessage): void {
  const { messageId: chatv2MessageId, messageType, senderId } = message
  if (SILENT.includes(messageType)) return
  const ring = { senderId, channelId, chatv2MessageId }

  const { memberIds = [], requests } = data.chat.channels.find(({ id }) => id === channelId) ?? {}
  const mentionedIds = [senderId, ...readMentions(message)]
  for (const id of memberIds)
    if (!mentionedIds.includes(id) && !requests?.[id])
      ringPhones(data, id, { ...ring, type: 'direct_message' })

  const club = findClubOf(data, channelId)
  if (!club) return
  const calledIds = [senderId, ...findCalled(data, club, message).map(({ id }) => id)]
  const quillmarPayload = `/clubs/${club.id}/${channelId}?messageId=${chatv2MessageId}`
  for (const id of club.memberIds)
    if (!calledIds.includes(id))
      ringPhones(data, id, {
        ...ring,
        type: 'message_sent_activity_channel',
        clubId: club.id,
        quillmarPayload,
      })
}
