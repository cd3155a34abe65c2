import { pickBy } from 'es-toolkit'
import { graphql } from 'react-relay'
import {
  createOperationDescriptor,
  type GraphQLTaggedNode,
  getRequest,
  type MutationParameters,
} from 'relay-runtime'
import type { changeNotificationSettings_Query } from '@/__generated__/changeNotificationSettings_Query.graphql'
import type { UpdateUserNotificationSettingsInput as Settings } from '@/__generated__/UpdateUserNotificationSettingsMutation.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import type { SettingConfig } from '@/core/graphql/SettingSaver'
import { TimeMs } from '@/core/time/TimeMs'

const READING_MS = 3 * TimeMs.SECOND

const query = graphql`
  query changeNotificationSettings_Query {
    me {
      ...UserNotificationSettings_me @relay(mask: false)
    }
  }
`

interface SettingsMutation extends MutationParameters {
  readonly variables: { input: Settings }
}

/**
 * Saves changes to the notification settings together with all others, or with those that `choose` returns. Several
 * screens and devices change the same record, so whatever has not changed here is sent as it is stored at that moment.
 */
export const changeNotificationSettings = <Mutation extends SettingsMutation>(
  mutation: GraphQLTaggedNode,
  changes: Settings,
  choose = (settings: Settings) => settings,
): SettingConfig<Mutation> => ({
  mutation,
  variables: { input: changes },
  optimisticUpdater(store) {
    const settings = store.getRoot().getLinkedRecord('me')?.getLinkedRecord('notificationSettings')
    for (const [name, value] of Object.entries(changes)) settings?.setValue(value, name)
  },
  async readVariables(environment, isLeaving) {
    // Without an answer, what this device knows has to do.
    if (!isLeaving)
      await fetchData(environment, query, {}, { signal: AbortSignal.timeout(READING_MS) }).catch(() => {})
    // With all choices that are not saved yet.
    const { data } = environment.lookup(createOperationDescriptor(getRequest(query), {}).fragment)
    const { me } = data as changeNotificationSettings_Query['response']
    const chosen = pickBy(me?.notificationSettings ?? {}, (value) => value !== null)
    return { input: choose({ ...chosen, ...changes }) }
  },
})
