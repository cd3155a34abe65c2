import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { useClubFeedUpdates_Query } from '@/__generated__/useClubFeedUpdates_Query.graphql'
import { deleteEdge, prependNode } from '@/core/graphql/connectionNodes'
import { fetchData } from '@/core/graphql/fetchData'
import { logFailure } from '@/core/graphql/logFailure'
import { useRefreshOnReturn } from '@/core/graphql/useRefreshOnReturn'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { type PushData, PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useMissedPush } from '@/core/realtime/useMissedPush'
import { usePush } from '@/core/realtime/usePush'
import { useTopicRefresh } from '@/core/realtime/useTopicRefresh'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { getActiveFeedId } from './getActiveFeedId'
import { getArchivedFeedId } from './getArchivedFeedId'

type Change = PushData[typeof PushJsonAction.MODERATION_CLUB_EVENT_APPROVED]

/** Says whether it could be loaded. */
async function loadMeetup(environment: Environment, { clubId, eventId }: Change): Promise<boolean> {
  try {
    await fetchData<useClubFeedUpdates_Query>(
      environment,
      graphql`
        query useClubFeedUpdates_Query($eventId: ID!, $clubId: ID!) {
          event(id: $eventId) {
            ...ClubActivityFeedActiveConnectionLoader_event @arguments(clubId: $clubId)
          }
        }
      `,
      { clubId, eventId },
    )
    return true
  } catch (failure) {
    logFailure('useClubFeedUpdates_Query', failure as Error)
    return false
  }
}

/** While the page is in front, adds new meetups to the group's lists and removes those that moderation takes down. */
export function useClubFeedUpdates(topicId: string): void {
  const environment = useRelayEnvironment()
  const { isInteractive } = useQuillmarPage()
  const { removeReportedEntity } = useReportedEntities()
  /** New meetups that are loading. One may be taken down before it is there. */
  const [awaitedIds] = useState(() => new Set<string>())

  useRefreshOnReturn({ keepsPages: true })

  const heardTopicId = isInteractive ? topicId : null
  const refresh = useTopicRefresh(heardTopicId)
  useMissedPush(heardTopicId, PushJsonAction.MODERATION_CLUB_EVENT_APPROVED, refresh)
  usePush(heardTopicId, PushJsonAction.MODERATION_CLUB_EVENT_APPROVED, async (change) => {
    const { clubId, eventId } = change
    awaitedIds.add(eventId)
    if (!(await loadMeetup(environment, change))) refresh()
    else if (awaitedIds.delete(eventId))
      prependNode(environment, getActiveFeedId(clubId), eventId, 'StoryEdge')
  })
  usePush(heardTopicId, PushJsonAction.MODERATION_CLUB_EVENT_REMOVED, ({ clubId, eventId }) => {
    awaitedIds.delete(eventId)
    for (const getFeedId of [getActiveFeedId, getArchivedFeedId]) {
      deleteEdge(environment, getFeedId(clubId), eventId)
    }
    removeReportedEntity(ReportedEntityKind.EVENT, eventId)
  })
}
