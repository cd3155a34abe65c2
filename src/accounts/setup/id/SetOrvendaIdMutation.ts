import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { SetOrvendaIdMutation as Mutation } from '@/__generated__/SetOrvendaIdMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const SetOrvendaIdMutation = {
  /** Rejects with the whole error, whose code says what is wrong with the id. */
  commit: (environment: Environment, input: { orvendaId: string }) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SetOrvendaIdMutation($input: SetOrvendaIdInput!) {
          setOrvendaId(input: $input) {
            me {
              username
              displayName
              hasSetOrvendaId
              id
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
