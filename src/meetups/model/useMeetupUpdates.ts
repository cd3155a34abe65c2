import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'

/** Refreshes the query around it whenever something about the meetup changes, such as its guests or comments. */
export const useMeetupUpdates = (topicId: string): void =>
  usePush(topicId, PushJsonAction.MEETUP_UPDATED, useTopicRefresh(topicId))
