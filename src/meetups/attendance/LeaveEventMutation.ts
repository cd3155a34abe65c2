import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveEventMutation as Mutation } from '@/__generated__/LeaveEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { leaveEventMutationUpdater } from './myMeetups'

export const LeaveEventMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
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
    }),
}
