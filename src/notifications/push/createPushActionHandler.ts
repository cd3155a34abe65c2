import type { Environment } from 'relay-runtime'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { LEAVE_BY_STEP_BACK } from '@/core/navigation/LEAVE_BY_STEP_BACK'
import type { Navigate } from '@/core/navigation/useNavigate'
import { logError } from '@/core/reporting/logError'
import { getNotificationPath, type NotificationData } from './getNotificationPath'
import { PushNotificationType } from './PushNotificationType'
import { commitTrackClientPushNotificationAction } from './TrackClientPushNotificationActionMutation'

const DIRECT_MESSAGES: readonly unknown[] = [
  PushNotificationType.DIRECT_MESSAGE,
  PushNotificationType.DIRECT_MESSAGE_MENTION,
]

/** What comes of a tap on a notification. */
export function createPushActionHandler(
  environment: Environment,
  navigate: Navigate,
  dismissAllActiveInterrupts: () => void,
) {
  /** The page opens over the one that shows, or over the first tab when the tap has started the app. */
  const handleAction = (data: NotificationData) => {
    const path = getNotificationPath(data)
    if (!path) return
    if (DIRECT_MESSAGES.includes(data.type)) entryPointTracker.addEntryPoint(EntryPoint.NOTIFICATIONS_DM)
    navigate(path, { state: LEAVE_BY_STEP_BACK })
  }

  const handlePushTelemetry = ({ type = '' }: NotificationData) =>
    commitTrackClientPushNotificationAction(environment, type).catch((error) =>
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
      dismissAllActiveInterrupts()
      void handlePushTelemetry(data)
      handleAction(data)
    },
    /** For the phone's own. Those without data only tell something. */
    handleLocalAction(data?: NotificationData) {
      if (data) handleAction(data)
    },
  }
}
