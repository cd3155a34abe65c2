import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteCurrentUserMutation as Mutation } from '@/__generated__/DeleteCurrentUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeleteCurrentUserMutation = {
  /** Check `success` in the response: without it, no deletion is scheduled. */
  commit: (environment: Environment) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeleteCurrentUserMutation {
          deleteCurrentUser {
            success
          }
        }
      `,
      variables: {},
    }),
}
