import { graphql, useRelayEnvironment } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { useClubFeedUpdates_Query } from '@/__generated__/useClubFeedUpdates_Query.graphql'
import { deleteEdge, prependNode } from '@/core/graphql/connectionNodes'
import { fetchData } from '@/core/graphql/fetchData'
import { logFailure } from '@/core/graphql/logFailure'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useQuillmarPage } from '@/core/navigation/page/QuillmarPageContext'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useReturn } from '@/core/state/useReturn'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { getActiveFeedId } from './getActiveFeedId'

interface Change {
  clubId: string
  eventId: string
}

async function addMeetup(environment: Environment, { clubId, eventId }: Change): Promise<void> {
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
    prependNode(environment, getActiveFeedId(clubId), eventId, 'StoryEdge')
  } catch (failure) {
    // It comes with the next refresh.
    logFailure('useClubFeedUpdates_Query', failure as Error)
  }
}

/** Takes new meetups into the group's list, and those out that moderation removes, while the page is in front. */
export function useClubFeedUpdates(topicId: string): void {
  const environment = useRelayEnvironment()
  const refresh = useRefresh()
  const { isInteractive } = useQuillmarPage()
  const { removeReportedEntity } = useReportedEntities()

  useReturn(isInteractive, () => refresh({ force: false, keepsPages: true }))

  usePushHandler(isInteractive ? topicId : null, 'QUILLMAR_JSON', ({ action, actionData }) => {
    if (action === PushJsonAction.MODERATION_CLUB_EVENT_APPROVED) addMeetup(environment, actionData)
    if (action !== PushJsonAction.MODERATION_CLUB_EVENT_REMOVED) return
    const { clubId, eventId }: Change = actionData
    deleteEdge(environment, getActiveFeedId(clubId), eventId)
    removeReportedEntity(ReportedEntityKind.EVENT, eventId)
  })
}
