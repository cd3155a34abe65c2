import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CheckInEventMutation as Mutation } from '@/__generated__/CheckInEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CheckInEventMutation = {
  /** Fails with the whole error: its code says what the person lacks. */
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
