import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { SuspendUserUntilExpirationMutation as Mutation } from '@/__generated__/SuspendUserUntilExpirationMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { getBackendNow } from '@/core/time/getBackendNow'

export const SuspendUserUntilExpirationMutation = {
  /** Shuts somebody out of the whole app for a while. */
  commit: (environment: Environment, userId: string, lengthMs: number) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation SuspendUserUntilExpirationMutation($input: SuspendUserUntilExpirationInput!) {
          suspendUserUntilExpiration(input: $input) {
            success
          }
        }
      `,
      variables: { input: { userId, expirationTime: new Date(getBackendNow() + lengthMs).toISOString() } },
      rejectWith: 'error',
      mustSucceed: true,
    }),
}
