import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CheckInEventMutation as Mutation } from '@/__generated__/CheckInEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CheckInEventMutation = {
  /** Rejects with the whole error, whose code says whether the person lacks a game account. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CheckInEventMutation($input: CheckInEventInput!) {
          checkInEvent(input: $input) {
            event {
              id
              ...EventCard_event
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
