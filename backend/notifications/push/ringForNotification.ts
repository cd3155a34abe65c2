import { NotificationRoutes } from '../../../src/core/navigation/routes/routePatterns'
import type { BackendData } from '../../subjects'
import type { Notification } from '../addNotification'
import { getMeetupPath } from './getMeetupPath'
import { RING_SETTINGS, type RingType } from './RING_SETTINGS'
import { type Ring, ringPhones } from './ringPhones'

const rings = (type: string): type is RingType => Object.hasOwn(RING_SETTINGS, type)

/** Notifies phones of something new in the notifications tab. A tap leads there, unless there is a better page. */
export function ringForNotification(
  data: BackendData,
  id: string,
  { type, senderId, metadata }: Notification,
): void {
  if (!rings(type)) return
  const { eventId, clubId, channelId, chatv2MessageId } = metadata as Partial<Ring> & { eventId?: string }
  const quillmarPayload = eventId ? getMeetupPath(data, eventId) : NotificationRoutes.notifications
  ringPhones(data, id, { type, senderId, clubId, channelId, chatv2MessageId, quillmarPayload })
}
