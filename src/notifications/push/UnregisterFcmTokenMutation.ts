import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UnregisterFcmTokenInput,
  UnregisterFcmTokenMutation,
} from '@/__generated__/UnregisterFcmTokenMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** The backend no longer notifies the person on this phone. */
export const commitUnregisterFcmToken = (environment: Environment, input: UnregisterFcmTokenInput) =>
  mutate<UnregisterFcmTokenMutation>(environment, {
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
  })
