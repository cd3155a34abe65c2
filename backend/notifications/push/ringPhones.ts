import type { NotificationData } from '../../../src/notifications/push/getNotificationPath'
import type { BackendData } from '../../subjects'
import { areBlocked } from '../../users/blocks/areBlocked'
import { isFriend } from '../../users/friends/isFriend'
import { getChannelLevel } from './getChannelLevel'
import { RING_SETTINGS, type RingType } from './RING_SETTINGS'

/** What a phone shows of something that has happened, and where a tap leads. */
export interface Ring extends NotificationData {
  /** Many are in the app's `PushNotificationType`. All others lead to the `quillmarPayload`. */
  type: RingType
  /** The person who has caused it. */
  senderId?: string | null
}

/** People can have all notifications sent to one game instead. The game they were in last counts as this app. */
const DESTINATIONS = ['QUILLMAR', 'LAST_ACTIVE_GAME']

/** Whether the person's settings let it ring. */
export function isAllowed(data: BackendData, id: string, { type, senderId }: Ring): boolean {
  const setting = RING_SETTINGS[type]
  const value = setting === null || data.notifications.get(id).notificationSettings[setting]
  return value === true || value === 'anyone' || (value === 'friends' && isFriend(data, id, senderId ?? ''))
}

function isHeard(data: BackendData, id: string, { type, clubId, channelId }: Ring): boolean {
  if (!channelId) return true
  const level = getChannelLevel(data, id, channelId, clubId)
  return level === 'all' || (level === 'mentions' && type !== 'message_sent_activity_channel')
}

/**
 * Notifies somebody's phones, even if the app is closed there, unless they don't want to hear of it. Returns whether it
 * has done so.
 */
export function ringPhones(data: BackendData, id: string, ring: Ring): boolean {
  const { rung, tokens } = data.pushNotifications
  const { notificationDestinationSettings } = data.notifications.get(id).notificationSettings
  const rings =
    tokens.get(id).size > 0 &&
    DESTINATIONS.includes(notificationDestinationSettings) &&
    !(ring.senderId && areBlocked(data, id, ring.senderId)) &&
    isAllowed(data, id, ring) &&
    isHeard(data, id, ring)
  if (rings) rung.push({ personId: id, ...ring })
  return rings
}
