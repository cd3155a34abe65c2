import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import type { MutationParameters } from 'relay-runtime'
import type { GraphQLError } from '@/core/graphql/graphQLErrors'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { type Setting, type SettingConfig, SettingSaver } from '@/core/graphql/SettingSaver'
import { useRefusalText } from '@/core/graphql/useRefusalText'
import { useToast } from '../toasts/ToastContext'

interface SettingOf<Choice extends unknown[], Mutation extends MutationParameters> extends Setting {
  configure(...choice: Choice): SettingConfig<Mutation>
}

/**
 * Returns the function that changes a setting. The choice shows at once and is saved soon after the last change, or
 * when the person leaves. If the backend refuses it, the old value returns, and a toast says so. If several things have
 * the setting, such as channels, `thingId` says which one it belongs to.
 */
export function useSaveSoon<Choice extends unknown[], Mutation extends MutationParameters>(
  setting: SettingOf<Choice, Mutation>,
  logFailure: (error: GraphQLError) => void,
  thingId?: string,
): (...choice: Choice) => void {
  const getRefusalText = useRefusalText()
  const { showErrorToast } = useToast()
  const refresh = useRefresh()
  const saver = SettingSaver.of(useRelayEnvironment(), setting, thingId)

  useEffect(() => saver.saveNow, [saver])

  return (...choice) =>
    saver.choose(setting.configure(...choice), (error, hasGoneBack) => {
      logFailure(error)
      if (!hasGoneBack) return
      // If only the response was lost, the choice is saved, and has to show.
      void refresh()
      showErrorToast(getRefusalText(error))
    })
}
