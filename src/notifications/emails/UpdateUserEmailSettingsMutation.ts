import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateUserEmailSettingsInput,
  UpdateUserEmailSettingsMutation,
} from '@/__generated__/UpdateUserEmailSettingsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Decides which emails the person gets. */
export const commitUpdateUserEmailSettings = (
  environment: Environment,
  input: UpdateUserEmailSettingsInput,
) =>
  mutate<UpdateUserEmailSettingsMutation>(environment, {
    mutation: graphql`
      mutation UpdateUserEmailSettingsMutation($input: UpdateUserEmailSettingsInput!) {
        updateUserEmailSettings(input: $input) {
          user {
            emailSettings {
              marketingEmails
            }
            id
          }
        }
      }
    `,
    variables: { input },
  })
