import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { TrackPublicClientActionMutation as Mutation } from '@/__generated__/TrackPublicClientActionMutation.graphql'
import { mutate } from '../graphql/mutate'
import type { ClientAction } from './ClientAction'

/** Like `TrackClientActionMutation`, for pages that need no session. Its environment has to be "public". */
export const TrackPublicClientActionMutation = {
  commit: (environment: Environment, { actionType, jsonPayload }: ClientAction) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation TrackPublicClientActionMutation($input: TrackClientActionInput!) {
          trackPublicClientAction(input: $input) {
            success
          }
        }
      `,
      variables: { input: { actionType, jsonPayload: JSON.stringify(jsonPayload) } },
      disableMutationInvalidation: true,
    }),
}
