import type { Environment } from 'relay-runtime'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { logError } from '@/core/reporting/logError'
import type { OpenFromOutside } from '@/ui/links/OpenFromOutsideContext'
import { getNotificationPath, type NotificationData } from './getNotificationPath'
import { PushNotificationType } from './PushNotificationType'
import { TrackClientPushNotificationActionMutation } from './TrackClientPushNotificationActionMutation'

const DIRECT_MESSAGES: readonly unknown[] = [
  PushNotificationType.DIRECT_MESSAGE,
  PushNotificationType.DIRECT_MESSAGE_MENTION,
]

/** Handles taps on notifications. */
export function createPushActionHandler(environment: Environment, openFromOutside: OpenFromOutside) {
  const handleAction = (data: NotificationData) => {
    const path = getNotificationPath(data)
    if (!path) return
    if (DIRECT_MESSAGES.includes(data.type)) entryPointTracker.addEntryPoint(EntryPoint.NOTIFICATIONS_DM)
    openFromOutside(path)
  }

  const handlePushTelemetry = ({ type = '' }: NotificationData) =>
    TrackClientPushNotificationActionMutation.commit(environment, type).catch((error) =>
      logError(
        'TrackClientPushNotificationActionMutation',
        'handlePushTelemetry',
        'pushActionHandler',
        error,
      ),
    )

  return {
    /** For notifications that the backend has sent. */
    handlePushAction(data: NotificationData) {
      void handlePushTelemetry(data)
      handleAction(data)
    },
    /** For local notifications, which come from the phone itself. Without data, a tap only opens the app. */
    handleLocalAction(data?: NotificationData) {
      if (data) handleAction(data)
    },
  }
}
