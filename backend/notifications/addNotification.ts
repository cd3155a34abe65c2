import { randomUUID } from 'node:crypto'
import type { BackendData } from '../subjects'

/** Something that the notifications tab tells a person. */
export interface Notification {
  id: string
  /** Such as "friend_invite_received". */
  type: string
  senderId: string | null
  sentAt: number
  /** What else there is to know, by the type. */
  metadata: Record<string, unknown>
}

export const createNotification = (
  type: string,
  senderId: string | null,
  metadata: Notification['metadata'] = {},
  sentAt = Date.now(),
): Notification => ({ id: randomUUID(), type, senderId, sentAt, metadata })

/** Puts a notification on top of the person's list. */
export function addNotification(
  { notifications }: BackendData,
  id: string,
  ...what: Parameters<typeof createNotification>
) {
  const mine = notifications.get(id)
  mine.received.unshift(createNotification(...what))
  mine.hasUnreadNotifications = true
}
