import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'

/** Hears every push that may come with a new notification. */
export const useNotificationPush = (onPush: () => void): void =>
  usePush(useMyTopicId(), PushJsonAction.FRIENDS_UPDATED, onPush)
