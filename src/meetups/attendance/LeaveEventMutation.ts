import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveEventMutation as Mutation } from '@/__generated__/LeaveEventMutation.graphql'
import { mutateInTurn } from '@/core/graphql/mutateInTurn'
import { getAnswerTurn, leaveEventMutationUpdater } from './myMeetups'

export const LeaveEventMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutateInTurn<Mutation>(environment, {
      mutation: graphql`
        mutation LeaveEventMutation($input: LeaveEventInput!) {
          leaveEvent(input: $input) {
            event {
              id
              ...EventCard_event
            }
          }
        }
      `,
      variables: { input },
      updater: (store) => leaveEventMutationUpdater(store, input.eventId),
      turn: getAnswerTurn(input.eventId),
    }),
}
