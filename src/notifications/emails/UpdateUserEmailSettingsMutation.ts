import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateUserEmailSettingsMutation as Mutation,
  UpdateUserEmailSettingsInput,
} from '@/__generated__/UpdateUserEmailSettingsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import type { SettingConfig } from '@/core/graphql/SettingSaver'

const mutation = graphql`
  mutation UpdateUserEmailSettingsMutation($input: UpdateUserEmailSettingsInput!) @raw_response_type {
    updateUserEmailSettings(input: $input) {
      user {
        emailSettings {
          marketingEmails
        }
        id
      }
    }
  }
`

/** Decides which emails the person gets. */
export const UpdateUserEmailSettingsMutation = {
  configure: (userId: string, emailSettings: UpdateUserEmailSettingsInput): SettingConfig<Mutation> => ({
    mutation,
    variables: { input: emailSettings },
    optimisticResponse: { updateUserEmailSettings: { user: { id: userId, emailSettings } } },
  }),

  commit: (environment: Environment, input: UpdateUserEmailSettingsInput) =>
    mutate<Mutation>(environment, { mutation, variables: { input } }),
}
