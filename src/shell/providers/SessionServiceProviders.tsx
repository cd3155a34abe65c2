import type { PropsWithChildren } from 'react'
import { graphql } from 'react-relay'
import type { SessionServiceProviders_me$key } from '@/__generated__/SessionServiceProviders_me.graphql'
import type { SessionServiceProviders_query$key } from '@/__generated__/SessionServiceProviders_query.graphql'
import { UserInteractionHistoryProvider } from '@/accounts/interactions/UserInteractionHistoryProvider'
import { GlobalMessageHandlers } from '@/accounts/moderation/GlobalMessageHandlers'
import { SelectedRealityChannelProvider } from '@/activity/channels/SelectedRealityChannelProvider'
import { ActivityV2Provider } from '@/activity/unseen/ActivityV2Provider'
import { ClientSettingsProvider } from '@/core/flags/ClientSettingsProvider'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { EntryPointPathnameProvider } from '@/core/navigation/history/EntryPointPathnameProvider'
import { isPlainWeb } from '@/core/platform/platform'
import { PushGatewayProvider } from '@/core/realtime/PushGatewayProvider'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import { ShareEndListener } from '@/location/sharing/own-shares/ShareEndListener'

interface Props extends PropsWithChildren {
  me: SessionServiceProviders_me$key
  query: SessionServiceProviders_query$key
}

/** What everything in the signed-in app relies on, also inside a game. Each can use those above it. */
export function SessionServiceProviders({ children, ...props }: Props) {
  const me = useFragmentData(
    graphql`
      fragment SessionServiceProviders_me on User {
        id
        pushgatewayToken
        topicId
        featureFlags
        ...GlobalMessageHandlers_me
        ...UserInteractionHistoryProvider_me
      }
    `,
    props.me,
  )
  const { clientSetting, defaultNamespace, chatV2Namespace } = useFragmentData(
    graphql`
      fragment SessionServiceProviders_query on Query {
        defaultNamespace
        chatV2Namespace
        clientSetting {
          ...ClientSettingsProvider_clientSetting
        }
      }
    `,
    props.query,
  )
  return (
    <EntryPointPathnameProvider>
      <ClientSettingsProvider clientSetting={clientSetting}>
        <UserInteractionHistoryProvider me={me}>
          <FeatureFlagProvider featureFlags={Object.fromEntries(me.featureFlags.map((flag) => [flag, true]))}>
            <CurrentLocationProvider syncLocationToBackend={!isPlainWeb}>
              <ActivityV2Provider key={me.id} userId={me.id}>
                <PushGatewayProvider
                  pushGatewayAuthKey={me.pushgatewayToken ?? ''}
                  pushGatewayDefaultNamespace={defaultNamespace}
                  pushGatewayChatv2Namespace={chatV2Namespace}
                  myTopicId={me.topicId ?? null}
                >
                  <GlobalMessageHandlers me={me} />
                  <ShareEndListener userId={me.id} />
                  <SelectedRealityChannelProvider>{children}</SelectedRealityChannelProvider>
                </PushGatewayProvider>
              </ActivityV2Provider>
            </CurrentLocationProvider>
          </FeatureFlagProvider>
        </UserInteractionHistoryProvider>
      </ClientSettingsProvider>
    </EntryPointPathnameProvider>
  )
}
