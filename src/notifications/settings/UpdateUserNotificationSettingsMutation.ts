import { graphql } from 'react-relay'
import type {
  UpdateUserNotificationSettingsMutation as Mutation,
  UpdateUserNotificationSettingsInput,
} from '@/__generated__/UpdateUserNotificationSettingsMutation.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'
import { changeNotificationSettings } from './changeNotificationSettings'

const mutation = graphql`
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
`

/** Changes what the person is notified of, and by which app. */
export const UpdateUserNotificationSettingsMutation = {
  configure: (
    changes: UpdateUserNotificationSettingsInput,
    onSaved: SettingConfig<Mutation>['onSaved'],
  ): SettingConfig<Mutation> => ({ ...changeNotificationSettings<Mutation>(mutation, changes), onSaved }),
}
