import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateUserEmailSettingsMutation as Mutation,
  UpdateUserEmailSettingsInput,
} from '@/__generated__/UpdateUserEmailSettingsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Decides which emails the person gets. */
export const UpdateUserEmailSettingsMutation = {
  commit: (environment: Environment, input: UpdateUserEmailSettingsInput) =>
    mutate<Mutation>(environment, {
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
    }),
}
