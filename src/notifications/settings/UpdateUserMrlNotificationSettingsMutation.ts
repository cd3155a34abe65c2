import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateUserMrlNotificationSettingsMutation as Mutation,
  UpdateUserNotificationSettingsInput,
} from '@/__generated__/UpdateUserMrlNotificationSettingsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Resolves when the backend has taken them. */
export const UpdateUserMrlNotificationSettingsMutation = {
  commit: (environment: Environment, input: UpdateUserNotificationSettingsInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateUserMrlNotificationSettingsMutation($input: UpdateUserNotificationSettingsInput!) {
          updateUserNotificationSettings(input: $input) {
            user {
              ...MRLRealityChannelSettings_me
            }
          }
        }
      `,
      variables: { input },
    }),
}
