import type { BackendData } from '../subjects'
import { createNotification } from './addNotification'
import { createMilasNotifications } from './createMilasNotifications'

const HOUR_MS = 3_600_000

/** What happened to people before the backend started. It leads to the made-up data of the other subjects. */
export function createPastNotifications(data: BackendData): void {
  const earlier = (
    hours: number,
    type: string,
    senderId: string | null,
    metadata?: Record<string, unknown>,
  ) => createNotification(type, senderId, metadata, Date.now() - hours * HOUR_MS)

  const call = data.messages.get('quiet-corners-general')[2]!
  Object.assign(data.notifications.get('ada'), {
    hasUnreadNotifications: true,
    received: [
      earlier(0.2, 'event_soon', 'bruno', {
        clubId: 'harbour-hunters',
        eventId: 'harbour-walk',
        eventName: 'Harbour walk',
      }),
      earlier(5, 'friend_invite_received', 'lena'),
      earlier(5, 'mention', call.senderId, {
        clubId: 'quiet-corners',
        clubName: 'Quiet Corners',
        channelId: 'quiet-corners-general',
        chatv2MessageId: call.messageId,
      }),
      earlier(30, 'content_violation_appeal_result', null, {
        contentId: 'ada-bench',
        contentType: 'POST',
        appealResult: 'SUCCESS',
      }),
      earlier(80, 'friend_invite_accepted', 'greta'),
    ],
  })
  Object.assign(data.notifications.get('mila'), {
    hasUnreadNotifications: true,
    received: createMilasNotifications(data),
  })
}
