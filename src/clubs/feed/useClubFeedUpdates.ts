import { useRelayEnvironment } from 'react-relay'
import { deleteEdge } from '@/core/graphql/connectionNodes'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useRefreshOnPush } from '@/core/realtime/useRefreshOnPush'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { getActiveFeedId } from './getActiveFeedId'
import { getArchivedFeedId } from './getArchivedFeedId'

/** While the page is in front, adds new meetups to the group's lists and removes those that moderation takes down. */
export function useClubFeedUpdates(topicId: string): void {
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const { removeReportedEntity } = useReportedEntities()

  useRefreshOnReturn({ keepsPages: true })

  const heardTopicId = isInteractive ? topicId : null
  useRefreshOnPush(heardTopicId, PushJsonAction.MODERATION_CLUB_EVENT_APPROVED)
  usePush(heardTopicId, PushJsonAction.MODERATION_CLUB_EVENT_REMOVED, ({ clubId, eventId }) => {
    for (const getFeedId of [getActiveFeedId, getArchivedFeedId]) {
      deleteEdge(environment, getFeedId(clubId), eventId)
    }
    removeReportedEntity(ReportedEntityKind.EVENT, eventId)
  })
}
