import { graphql } from 'react-relay'
import type {
  UpdateUserNotificationSettingsMutation as Mutation,
  UpdateUserNotificationSettingsInput,
} from '@/__generated__/UpdateUserNotificationSettingsMutation.graphql'
import fragment, {
  type UserNotificationSettings_me$key,
} from '@/__generated__/UserNotificationSettings_me.graphql'
import query from '@/__generated__/UserNotificationSettings_Query.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'
import { changeNotificationSettings } from './changeNotificationSettings'

/** Decides of what the person is notified, and by which app. */
export const UpdateUserNotificationSettingsMutation = {
  configure: (
    me: UserNotificationSettings_me$key,
    changes: UpdateUserNotificationSettingsInput,
    onSaved: SettingConfig<Mutation>['onSaved'],
  ): SettingConfig<Mutation> => ({
    ...changeNotificationSettings<Mutation>(
      {
        query,
        fragment,
        mutation: graphql`
          mutation UpdateUserNotificationSettingsMutation($input: UpdateUserNotificationSettingsInput!) {
            updateUserNotificationSettings(input: $input) {
              user {
                notificationSettings {
                  meetupCheckInScope
                }
                ...UserNotificationSettings_me
              }
            }
          }
        `,
      },
      me,
      changes,
    ),
    onSaved,
  }),
}
