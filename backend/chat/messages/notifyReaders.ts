import { addNotification } from '../../notifications/addNotification'
import { ringPhones } from '../../notifications/push/ringPhones'
import type { BackendData } from '../../subjects'
import { findClubOf, findMentioned, readMentions, setMentions } from '../unread'
import type { StoredMessage } from './StoredMessage'

/** Notices about what somebody did are no news, and an invitation to a group has its own notification. */
const SILENT = ['user-action', 'club-invitation']

/**
 * Tells people of a new message, unless they are looking at its channel. Those whom it mentions find it
 * among their notifications, too.
 */
export function notifyReaders(data: BackendData, channelId: string, message: StoredMessage): void {
  const { messageId, messageType, senderId } = message
  if (SILENT.includes(messageType)) return
  const about = { channelId, chatv2MessageId: messageId }
  const isAway = (id: string) => id !== senderId && data.chat.byPerson.get(id).presentInId !== channelId

  const { memberIds = [], requests } = data.chat.channels.find(({ id }) => id === channelId) ?? {}
  for (const id of memberIds.filter(isAway)) {
    // People are told of a request only once, when it arrives.
    if (requests?.[id]) continue
    if (readMentions(message).includes(id))
      addNotification(data, id, 'direct_message_mention', senderId, about)
    else ringPhones(data, id, { ...about, type: 'direct_message', senderId })
  }

  const club = findClubOf(data, channelId)
  if (!club) return
  const { id: clubId, name: clubName } = club
  const called = findMentioned(data, club, message)
  for (const id of club.memberIds.filter(isAway)) {
    const person = called.find((other) => other.id === id)
    if (person) {
      const count = data.chat.byPerson.get(id).unreadMentions[channelId] ?? 0
      setMentions(data, person, channelId, count + 1)
      addNotification(data, id, 'mention', senderId, { ...about, clubId, clubName })
    } else {
      const quillmarPayload = `/clubs/${clubId}/${channelId}?messageId=${messageId}`
      const ring = { ...about, type: 'message_sent_activity_channel', senderId, clubId } as const
      ringPhones(data, id, { ...ring, quillmarPayload })
    }
  }
}
