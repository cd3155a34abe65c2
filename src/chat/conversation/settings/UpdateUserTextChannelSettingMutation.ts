import { graphql } from 'react-relay'
import type {
  UpdateUserTextChannelSettingMutation as Mutation,
  UserTextChannelSettingInput,
} from '@/__generated__/UpdateUserTextChannelSettingMutation.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'

/** Sets which of a channel's messages the person is notified about. */
export const UpdateUserTextChannelSettingMutation = {
  configure: ({ channelId, ...userSettings }: UserTextChannelSettingInput): SettingConfig<Mutation> => ({
    mutation: graphql`
      mutation UpdateUserTextChannelSettingMutation($input: UserTextChannelSettingInput!) @raw_response_type {
        updateUserTextChannelSetting(input: $input) {
          channel {
            id
            userSettings {
              notificationSetting
              isMuted
            }
          }
        }
      }
    `,
    variables: { input: { channelId, ...userSettings } },
    optimisticResponse: { updateUserTextChannelSetting: { channel: { id: channelId, userSettings } } },
  }),
}
