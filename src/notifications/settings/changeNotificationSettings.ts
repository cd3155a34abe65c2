import {
  type GraphQLTaggedNode,
  getFragment,
  getSingularSelector,
  type MutationParameters,
  type SingularReaderSelector,
} from 'relay-runtime'
import type { UpdateUserNotificationSettingsInput } from '@/__generated__/UpdateUserNotificationSettingsMutation.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import type { SettingConfig } from '@/core/graphql/SettingSaver'
import { TimeMs } from '@/core/time/TimeMs'

const READING_MS = 3 * TimeMs.SECOND

interface SettingsMutation extends MutationParameters {
  readonly variables: { input: UpdateUserNotificationSettingsInput }
}

/** How a screen reads the notification settings and saves them. */
interface Operations {
  query: GraphQLTaggedNode
  /** What the query reads, and what is saved. */
  fragment: GraphQLTaggedNode
  mutation: GraphQLTaggedNode
}

/**
 * Saves changes of the notification settings together with all else that the fragment reads of them. Several screens and
 * devices change the same record, so what has not changed here is sent as it is stored at that moment.
 */
export function changeNotificationSettings<Mutation extends SettingsMutation>(
  { query, fragment, mutation }: Operations,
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
    async readVariables(environment, isLeaving) {
      // Without an answer, what this device knows has to do.
      if (!isLeaving)
        await fetchData(environment, query, {}, { signal: AbortSignal.timeout(READING_MS) }).catch(() => {})
      // With all choices that are not saved yet.
      const { notificationSettings } = environment.lookup(selector).data as {
        notificationSettings?: UpdateUserNotificationSettingsInput
      }
      return { input: { ...notificationSettings, ...changes } }
    },
  }
}
