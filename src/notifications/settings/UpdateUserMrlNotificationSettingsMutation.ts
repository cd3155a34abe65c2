import { graphql } from 'react-relay'
import fragment, {
  type MRLRealityChannelSettings_me$key,
} from '@/__generated__/MRLRealityChannelSettings_me.graphql'
import query from '@/__generated__/MRLRealityChannelSettings_Query.graphql'
import type { UpdateUserMrlNotificationSettingsMutation as Mutation } from '@/__generated__/UpdateUserMrlNotificationSettingsMutation.graphql'
import { changeNotificationSettings } from './changeNotificationSettings'
import type { FlareScopes } from './FlareSettings'
import { UpdateUserNotificationSettingsMutation } from './UpdateUserNotificationSettingsMutation'

/** Decides whose flares the person hears of, and who hears of theirs. */
export const UpdateUserMrlNotificationSettingsMutation = {
  partOf: UpdateUserNotificationSettingsMutation,

  configure: (me: MRLRealityChannelSettings_me$key, changes: Partial<FlareScopes>) =>
    changeNotificationSettings<Mutation>(
      {
        query,
        fragment,
        mutation: graphql`
          mutation UpdateUserMrlNotificationSettingsMutation($input: UpdateUserNotificationSettingsInput!) {
            updateUserNotificationSettings(input: $input) {
              user {
                ...MRLRealityChannelSettings_me
              }
            }
          }
        `,
      },
      me,
      changes,
    ),
}
