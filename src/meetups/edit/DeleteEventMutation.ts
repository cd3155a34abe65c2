import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteEventMutation as Mutation } from '@/__generated__/DeleteEventMutation.graphql'
import { getActiveFeedId } from '@/clubs/feed/getActiveFeedId'
import { mutate } from '@/core/graphql/mutate'
import { leaveEventMutationUpdater } from '../attendance/myMeetups'

const CLOSING_MS = 600

export const DeleteEventMutation = {
  /** Without a club, `clubId` is empty. */
  commit: async (environment: Environment, { clubId, eventId }: { clubId: string; eventId: string }) => {
    const payload = await mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteEventMutation($input: DeleteEventInput!, $connections: [ID!]!) {
          deleteEvent(input: $input) {
            success
            removedEventId @deleteEdge(connections: $connections)
          }
        }
      `,
      variables: { input: { eventId }, connections: clubId ? [getActiveFeedId(clubId)] : [] },
      mustSucceed: true,
      updater(store, response) {
        if (response?.deleteEvent?.success) leaveEventMutationUpdater(store, eventId)
      },
    })
    // Also removes it from all other lists. Before that, the form and the page that show it have to close.
    setTimeout(() => environment.commitUpdate((store) => store.delete(eventId)), CLOSING_MS)
    return payload
  },
}
