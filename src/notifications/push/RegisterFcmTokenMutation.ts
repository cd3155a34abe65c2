import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  RegisterFcmTokenInput,
  RegisterFcmTokenMutation,
} from '@/__generated__/RegisterFcmTokenMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** From now on the backend notifies the person on this phone, too. */
export const commitRegisterFcmToken = (environment: Environment, input: RegisterFcmTokenInput) =>
  mutate<RegisterFcmTokenMutation>(environment, {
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
  })
