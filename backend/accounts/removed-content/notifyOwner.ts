import { addNotification } from '../../notifications/addNotification'
import type { BackendData } from '../../subjects'
import type { RemovedContent } from './RemovedContent'

/** Adds news about removed content to its owner's notifications. */
export const notifyOwner = (
  data: BackendData,
  { ownerId, type, content }: RemovedContent,
  notificationType: string,
  further: Record<string, unknown> = {},
): void =>
  addNotification(data, ownerId, notificationType, null, {
    contentId: content?.id ?? '',
    contentType: type,
    ...further,
  })
