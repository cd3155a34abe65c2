import { pick } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { UpdateUserMrlNotificationSettingsMutation as Mutation } from '@/__generated__/UpdateUserMrlNotificationSettingsMutation.graphql'
import { changeNotificationSettings } from './changeNotificationSettings'
import type { FlareScopes } from './FlareSettings'
import { UpdateUserNotificationSettingsMutation } from './UpdateUserNotificationSettingsMutation'

const mutation = graphql`
  mutation UpdateUserMrlNotificationSettingsMutation($input: UpdateUserNotificationSettingsInput!) {
    updateUserNotificationSettings(input: $input) {
      user {
        ...MRLRealityChannelSettings_me
      }
    }
  }
`

/** Changes whose flares the person is notified of, and who is notified of theirs. */
export const UpdateUserMrlNotificationSettingsMutation = {
  partOf: UpdateUserNotificationSettingsMutation,
  configure: (changes: Partial<FlareScopes>) =>
    changeNotificationSettings<Mutation>(mutation, changes, (settings) =>
      pick(settings, ['beaconSameLitScope', 'beaconNearMeScope', 'outgoingFlareScope']),
    ),
}
