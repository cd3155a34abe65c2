import { graphql } from 'react-relay'
import type { Environment, RecordSourceSelectorProxy } from 'relay-runtime'
import type { DeleteEventMutation as Mutation } from '@/__generated__/DeleteEventMutation.graphql'
import { getActiveFeedId } from '@/clubs/feed/getActiveFeedId'
import { getArchivedFeedId } from '@/clubs/feed/getArchivedFeedId'
import { deleteEdge } from '@/core/graphql/connectionNodes'
import { mutate } from '@/core/graphql/mutate'
import { leaveEventMutationUpdater } from '../attendance/myMeetups'
import { isMeetupDeleted } from './isMeetupDeleted'

const CLOSING_MS = 600

export const DeleteEventMutation = {
  /** `clubId` is empty for a meetup without a club. */
  commit: async (environment: Environment, { clubId, eventId }: { clubId: string; eventId: string }) => {
    const connections = clubId ? [getActiveFeedId(clubId), getArchivedFeedId(clubId)] : []
    try {
      await mutate<Mutation>(environment, {
        mutation: graphql`
          mutation DeleteEventMutation($input: DeleteEventInput!, $connections: [ID!]!) {
            deleteEvent(input: $input) {
              success
              removedEventId @deleteEdge(connections: $connections)
            }
          }
        `,
        variables: { input: { eventId }, connections },
        mustSucceed: true,
        updater(store, response) {
          if (response?.deleteEvent?.success) leaveEventMutationUpdater(store, eventId)
        },
      })
    } catch (error) {
      // If only the response was lost, every further attempt would be refused.
      if (!(await isMeetupDeleted(environment, eventId))) throw error
      for (const connection of connections) deleteEdge(environment, connection, eventId)
      // Relay's types only know these functions in updaters of mutations.
      environment.commitUpdate((store) =>
        leaveEventMutationUpdater(store as RecordSourceSelectorProxy, eventId),
      )
    }
    // Also removes it from all other lists. Before that, the form and the page that show it have to close.
    setTimeout(() => {
      // A late response to its creation may have put it back there, and pages can't draw a gap.
      for (const connection of connections) deleteEdge(environment, connection, eventId)
      environment.commitUpdate((store) => store.delete(eventId))
    }, CLOSING_MS)
  },
}
