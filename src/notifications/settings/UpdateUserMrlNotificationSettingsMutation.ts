import { graphql } from 'react-relay'
import type { UpdateUserMrlNotificationSettingsMutation as Mutation } from '@/__generated__/UpdateUserMrlNotificationSettingsMutation.graphql'
import type { MutateConfig } from '@/core/graphql/mutate'

interface FlareScopes {
  beaconSameLitScope: string
  beaconNearMeScope: string
  outgoingFlareScope: string
}

/** Decides whose flares the person hears of, and who hears of theirs. */
export const UpdateUserMrlNotificationSettingsMutation = {
  configure: (userId: string, notificationSettings: FlareScopes): MutateConfig<Mutation> => ({
    mutation: graphql`
      mutation UpdateUserMrlNotificationSettingsMutation($input: UpdateUserNotificationSettingsInput!)
      @raw_response_type {
        updateUserNotificationSettings(input: $input) {
          user {
            ...MRLRealityChannelSettings_me
          }
        }
      }
    `,
    variables: { input: notificationSettings },
    optimisticResponse: {
      updateUserNotificationSettings: { user: { id: userId, notificationSettings } },
    },
  }),
}
