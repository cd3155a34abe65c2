import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeleteCurrentUserMutation as Mutation } from '@/__generated__/DeleteCurrentUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeleteCurrentUserMutation = {
  /** An answer without `success` has scheduled nothing. */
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
