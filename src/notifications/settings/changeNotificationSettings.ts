import {
  type GraphQLTaggedNode,
  getFragment,
  getSingularSelector,
  type MutationParameters,
  type SingularReaderSelector,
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
  const selector = getSingularSelector(getFragment(fragment), me) as SingularReaderSelector
  return {
    mutation,
    variables: { input: changes },
    optimisticUpdater(store) {
      const settings = store.get(selector.dataID)?.getLinkedRecord('notificationSettings')
      for (const [name, value] of Object.entries(changes)) settings?.setValue(value, name)
    },
    readVariables(environment) {
      const { notificationSettings } = environment.lookup(selector).data as {
        notificationSettings?: UpdateUserNotificationSettingsInput
      }
      return { input: { ...notificationSettings, ...changes } }
    },
  }
}
