import { graphql } from 'react-relay'
import type {
  UpdateUserClubSettingMutation as Mutation,
  UserClubSettingInput,
} from '@/__generated__/UpdateUserClubSettingMutation.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'

/** Saves how much the person is notified about a group. */
export const UpdateUserClubSettingMutation = {
  configure: ({ clubId, ...userSettings }: UserClubSettingInput): SettingConfig<Mutation> => ({
    mutation: graphql`
      mutation UpdateUserClubSettingMutation($input: UserClubSettingInput!) @raw_response_type {
        updateUserClubSetting(input: $input) {
          club {
            userSettings {
              isMuted
              notificationSetting
            }
            id
          }
        }
      }
    `,
    variables: { input: { clubId, ...userSettings } },
    optimisticResponse: { updateUserClubSetting: { club: { id: clubId, userSettings } } },
  }),
}
