import type { BackendData } from '../../subjects'

/** What a phone shows of something that has happened, and where a tap leads. */
export interface Ring {
  /** As in the app's `PushNotificationType`. */
  type: string
  /** Whose doing it is. */
  senderId?: string
  clubId?: string
  channelId?: string
  /** The message that mentions the person. */
  chatv2MessageId?: string
  /** An address of the app, for the types that have no page of their own. */
  quillmarPayload?: string
}

/** Notifies somebody's phones, even if the app is closed there. */
export function ringPhones({ pushNotifications }: BackendData, id: string, ring: Ring): void {
  if (pushNotifications.tokens.get(id).size > 0) pushNotifications.rung.push({ personId: id, ...ring })
}
