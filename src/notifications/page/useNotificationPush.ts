import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'

/** Hears that the person's notifications have changed. */
export const useNotificationPush = (onPush: () => void): void =>
  usePush(useMyTopicId(), PushJsonAction.NOTIFICATIONS_UPDATED, onPush)
