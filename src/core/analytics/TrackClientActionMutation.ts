import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { TrackClientActionMutation as Mutation } from '@/__generated__/TrackClientActionMutation.graphql'
import { mutate } from '../graphql/mutate'
import type { ClientAction } from './ClientAction'

/** Tells the backend what the person did in the client. */
export const TrackClientActionMutation = {
  commit: (environment: Environment, { actionType, jsonPayload }: ClientAction) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation TrackClientActionMutation($input: TrackClientActionInput!) {
          trackClientAction(input: $input) {
            success
          }
        }
      `,
      variables: { input: { actionType, jsonPayload: JSON.stringify(jsonPayload) } },
      disableMutationInvalidation: true,
    }),
}
