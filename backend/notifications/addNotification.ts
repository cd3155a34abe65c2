import { randomUUID } from 'node:crypto'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { topicOfPerson } from '../realtime/Gateway'
import type { BackendData } from '../subjects'
import { areBlocked } from '../users/blocks/areBlocked'
import { ringForNotification } from './push/ringForNotification'

/** Something that the notifications tab tells a person. */
export interface Notification {
  id: string
  /** Such as "friend_invite_received". */
  type: string
  senderId: string | null
  sentAt: number
  /** Further data, which depends on the type. */
  metadata: Record<string, unknown>
}

export const createNotification = (
  type: string,
  senderId: string | null,
  metadata: Notification['metadata'] = {},
  sentAt = Date.now(),
): Notification => ({ id: randomUUID(), type, senderId, sentAt, metadata })

/** Tells the person's devices to load their notifications again. */
export const publishNotifications = ({ realtime }: BackendData, id: string): void =>
  realtime.publish(topicOfPerson({ id }), PushJsonAction.NOTIFICATIONS_UPDATED, {})

/**
 * Adds a notification at the top of the person's list, and tells their phones of it. Does nothing if one of the two
 * people has blocked the other.
 */
export function addNotification(
  data: BackendData,
  id: string,
  ...what: Parameters<typeof createNotification>
): void {
  const notification = createNotification(...what)
  if (areBlocked(data, id, notification.senderId ?? '')) return
  const mine = data.notifications.get(id)
  mine.received.unshift(notification)
  mine.hasUnreadNotifications = true
  publishNotifications(data, id)
  ringForNotification(data, id, notification)
}
