import { graphql } from 'react-relay'
import { ConnectionHandler, type Environment, type RecordSourceSelectorProxy } from 'relay-runtime'
import type { DeleteEventMutation as Mutation } from '@/__generated__/DeleteEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { leaveEventMutationUpdater } from '../attendance/myMeetups'

/** Takes the meetup out of what its club has planned, where that was ever loaded. */
function removeFromClubFeed(store: RecordSourceSelectorProxy, clubId: string, eventId: string): void {
  const club = store.get(clubId)
  const feed =
    club && ConnectionHandler.getConnection(club, 'ClubActivityFeedActiveConnectionLoader_activeFeed')
  if (feed) ConnectionHandler.deleteNode(feed, eventId)
}

export const DeleteEventMutation = {
  /** Without a club, `clubId` is empty. */
  commit: async (environment: Environment, { clubId, eventId }: { clubId: string; eventId: string }) => {
    const payload = await mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteEventMutation($input: DeleteEventInput!) {
          deleteEvent(input: $input) {
            success
            removedEventId
          }
        }
      `,
      variables: { input: { eventId } },
      updater(store, response) {
        if (!response?.deleteEvent?.success) return
        leaveEventMutationUpdater(store, eventId)
        const { removedEventId } = response.deleteEvent
        if (clubId && removedEventId) removeFromClubFeed(store, clubId, removedEventId)
      },
    })
    if (!payload?.success) throw new Error('The meetup was not deleted')
    return payload
  },
}
