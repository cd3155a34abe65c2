import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinEventMutation as Mutation } from '@/__generated__/JoinEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { joinEventMutationUpdater } from './myMeetups'

export const JoinEventMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation JoinEventMutation($input: JoinEventInput!) {
          joinEvent(input: $input) {
            event {
              id
              ...EventCard_event
              # For the list of the person's own meetups, which it is added to.
              ...MeetupSection_events
            }
          }
        }
      `,
      variables: { input },
      updater: (store) => joinEventMutationUpdater(store, input.eventId),
    }),
}
