import type { BackendData } from '../subjects'
import { type Notification, publishNotifications } from './addNotification'

/** Removes notifications that are no longer true from everybody's list. */
export function removeNotifications(
  data: BackendData,
  isMeant: (notification: Notification) => boolean,
): void {
  for (const [id, mine] of data.notifications) {
    if (!mine.received.some(isMeant)) continue
    mine.received = mine.received.filter((notification) => !isMeant(notification))
    publishNotifications(data, id)
  }
}
