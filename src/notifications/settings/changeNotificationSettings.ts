import {
  type GraphQLTaggedNode,
  getFragment,
  getSingularSelector,
  type MutationParameters,
} from 'relay-runtime'
import type { UpdateUserNotificationSettingsInput } from '@/__generated__/UpdateUserNotificationSettingsMutation.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'

interface SettingsMutation extends MutationParameters {
  readonly variables: { input: UpdateUserNotificationSettingsInput }
}

/**
 * Saves changes of the notification settings together with all else that the fragment reads of them. Several screens and
 * devices change the same record, so what has not changed here is sent as it is stored at that moment.
 */
export function changeNotificationSettings<Mutation extends SettingsMutation>(
  mutation: GraphQLTaggedNode,
  fragment: GraphQLTaggedNode,
  me: unknown,
  changes: UpdateUserNotificationSettingsInput,
): SettingConfig<Mutation> {
  return {
    mutation,
    variables: { input: changes },
    optimisticUpdater(store) {
      const settings = store.getRoot().getLinkedRecord('me')?.getLinkedRecord('notificationSettings')
      for (const [name, value] of Object.entries(changes)) settings?.setValue(value, name)
    },
    readVariables(environment) {
      const stored = environment.lookup(getSingularSelector(getFragment(fragment), me)!).data
      const { notificationSettings } = stored as {
        notificationSettings?: UpdateUserNotificationSettingsInput
      }
      return { input: { ...notificationSettings, ...changes } }
    },
  }
}
