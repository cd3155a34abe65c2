import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'

/**
 * Refreshes the query around it when somebody has changed the group, its members or its channels. Whoever reads a
 * channel has to know, too, that the group is gone.
 */
export const useClubUpdates = (topicId: string | null | undefined): void =>
  usePush(topicId, PushJsonAction.CLUB_UPDATED, useTopicRefresh(topicId, { updatesUnderSlides: true }))
