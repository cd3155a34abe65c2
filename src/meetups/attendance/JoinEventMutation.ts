import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinEventMutation as Mutation } from '@/__generated__/JoinEventMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { getAnswerTurn, joinEventMutationUpdater } from './myMeetups'

export const JoinEventMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutateInTurn<Mutation>(environment, {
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
      turn: getAnswerTurn(input.eventId),
    }),
}
