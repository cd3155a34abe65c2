import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UpdateUserMrlNotificationSettingsMutation,
  UpdateUserNotificationSettingsInput,
} from '@/__generated__/UpdateUserMrlNotificationSettingsMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Resolves when the backend has taken them. */
export const commitUpdateUserMrlNotificationSettings = (
  environment: Environment,
  input: UpdateUserNotificationSettingsInput,
) =>
  mutate<UpdateUserMrlNotificationSettingsMutation>(environment, {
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
  })
