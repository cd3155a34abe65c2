import { getChannelMessagePath, getClubChannelPath } from '@/core/navigation/routes/clubPaths'
import { getDmChannelPath, getMessageRequestsPath } from '@/core/navigation/routes/messagePaths'
import { NotificationRoutes } from '@/core/navigation/routes/routePatterns'
import { isAppPath } from '@/core/url/isAppPath'
import { PushNotificationType } from './PushNotificationType'

/** The data of a notification. It comes from outside the app, so each field may be missing or wrong. */
export interface NotificationData {
  type?: string
  clubId?: string
  channelId?: string
  /** The id of the message that mentions the person. */
  chatv2MessageId?: string
  /** An address of the app, for the types that have no page of their own. */
  quillmarPayload?: string
}

/** The path of the page that a notification leads to. Null if a tap only opens the app. */
export function getNotificationPath(data: NotificationData): string | null {
  const { type, clubId, channelId, chatv2MessageId, quillmarPayload = '' } = data
  switch (type) {
    case PushNotificationType.CLUB_INVITE_RECEIVED:
    case PushNotificationType.FRIEND_INVITE_RECEIVED:
      return NotificationRoutes.notifications
    case PushNotificationType.MENTION:
      if (!clubId || !channelId) return null
      return chatv2MessageId
        ? getChannelMessagePath(clubId, channelId, chatv2MessageId)
        : getClubChannelPath(clubId, channelId)
    case PushNotificationType.DIRECT_MESSAGE:
    case PushNotificationType.DIRECT_MESSAGE_MENTION:
      return channelId ? getDmChannelPath(channelId) : null
    case PushNotificationType.MESSAGE_REQUEST:
      return getMessageRequestsPath()
    default:
      return isAppPath(quillmarPayload) ? quillmarPayload : null
  }
}
