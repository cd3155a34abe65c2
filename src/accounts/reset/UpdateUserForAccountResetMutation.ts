import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateUserForAccountResetMutation as Mutation,
  UpdateUserForAccountResetInput,
} from '@/__generated__/UpdateUserForAccountResetMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UpdateUserForAccountResetMutation = {
  /** Rejects with the backend's whole error, whose code says what is wrong with the names. */
  commit: (environment: Environment, input: UpdateUserForAccountResetInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateUserForAccountResetMutation($input: UpdateUserForAccountResetInput!) {
          updateUserForAccountReset(input: $input) {
            me {
              username
              displayName
              resetData {
                displayName {
                  isAbuse
                  isValid
                }
              }
              id
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
