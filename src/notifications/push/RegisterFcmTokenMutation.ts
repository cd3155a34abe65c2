import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  RegisterFcmTokenMutation as Mutation,
  RegisterFcmTokenInput,
} from '@/__generated__/RegisterFcmTokenMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Makes the backend notify the person on this phone, too. */
export const RegisterFcmTokenMutation = {
  commit: (environment: Environment, input: RegisterFcmTokenInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation RegisterFcmTokenMutation($input: RegisterFcmTokenInput!) {
          registerFcmToken(input: $input) {
            user {
              id
              username
              fcmTokens
            }
          }
        }
      `,
      variables: { input },
      // No query reads the tokens.
      disableMutationInvalidation: true,
      rejectWith: 'error',
    }),
}
