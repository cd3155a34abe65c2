import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UnregisterFcmTokenMutation as Mutation,
  UnregisterFcmTokenInput,
} from '@/__generated__/UnregisterFcmTokenMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** The backend no longer notifies the person on this phone. */
export const UnregisterFcmTokenMutation = {
  commit: (environment: Environment, input: UnregisterFcmTokenInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UnregisterFcmTokenMutation($input: UnregisterFcmTokenInput!) {
          unregisterFcmToken(input: $input) {
            user {
              id
              username
              fcmTokens
            }
          }
        }
      `,
      variables: { input },
    }),
}
