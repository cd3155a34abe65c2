import type { PropsWithChildren } from 'react'
import { graphql } from 'react-relay'
import type { AuthenticatedServiceProviders_me$key } from '@/__generated__/AuthenticatedServiceProviders_me.graphql'
import type { AuthenticatedServiceProviders_query$key } from '@/__generated__/AuthenticatedServiceProviders_query.graphql'
import { CoachmarkProvider } from '@/accounts/hints/CoachmarkProvider'
import { UserInteractionHistoryProvider } from '@/accounts/interactions/UserInteractionHistoryProvider'
import { GlobalMessageHandlers } from '@/accounts/moderation/GlobalMessageHandlers'
import { ContentViolationInfoProvider } from '@/accounts/removed-content/ContentViolationInfoProvider'
import { SelectedRealityChannelProvider } from '@/activity/channels/SelectedRealityChannelProvider'
import { ActivityV2Provider } from '@/activity/unseen/ActivityV2Provider'
import { UtmSourceProvider } from '@/core/analytics/UtmSourceProvider'
import { NavigationProvider } from '@/core/device/NavigationProvider'
import { ClientSettingsProvider } from '@/core/flags/ClientSettingsProvider'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { EntryPointPathnameProvider } from '@/core/navigation/history/EntryPointPathnameProvider'
import { PushGatewayProvider } from '@/core/realtime/PushGatewayProvider'
import { BackgroundLocationProvider } from '@/location/background/BackgroundLocationProvider'
import { SelectNavigationAppDrawer } from '@/location/navigation-apps/SelectNavigationAppDrawer'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import { ShareEndListener } from '@/location/sharing/own-shares/ShareEndListener'
import { PushNotificationProvider } from '@/notifications/push/PushNotificationProvider'
import { FlareProvider } from '@/raids/flares/FlareProvider'
import { JoinersInQueueProvider } from '@/raids/team-up/JoinersInQueueProvider'
import { ReportDialogProvider } from '@/support/report/ReportDialogProvider'
import { ReportedEntityProvider } from '@/support/reported/ReportedEntityProvider'
import { BlockedUserProvider } from '@/users/blocked/BlockedUserProvider'
import { UserProfileDialogProvider } from '@/users/profile/UserProfileDialogProvider'

interface Props extends PropsWithChildren {
  me: AuthenticatedServiceProviders_me$key
  query: AuthenticatedServiceProviders_query$key
}

/** The services for the screens of a signed-in person, beside `InnerAppProviders`. Each can use those above it. */
export function AuthenticatedServiceProviders({ children, ...props }: Props) {
  const me = useFragmentData(
    graphql`
      fragment AuthenticatedServiceProviders_me on User {
        id
        pushgatewayToken
        topicId
        featureFlags
        ...BlockedUserProvider_me
        ...GlobalMessageHandlers_me
        ...UserInteractionHistoryProvider_me
      }
    `,
    props.me,
  )
  const { clientSetting, defaultNamespace, chatV2Namespace } = useFragmentData(
    graphql`
      fragment AuthenticatedServiceProviders_query on Query {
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
          <CoachmarkProvider>
            <FeatureFlagProvider
              featureFlags={Object.fromEntries(me.featureFlags.map((flag) => [flag, true]))}
            >
              <CurrentLocationProvider>
                <BackgroundLocationProvider>
                  <PushNotificationProvider userId={me.id}>
                    <ActivityV2Provider key={me.id} userId={me.id}>
                      <PushGatewayProvider
                        pushGatewayAuthKey={me.pushgatewayToken ?? ''}
                        pushGatewayDefaultNamespace={defaultNamespace}
                        pushGatewayChatv2Namespace={chatV2Namespace}
                        myTopicId={me.topicId ?? null}
                      >
                        <ShareEndListener userId={me.id} />
                        <GlobalMessageHandlers me={me} />
                        <NavigationProvider SelectNavigationAppDrawer={SelectNavigationAppDrawer}>
                          <SelectedRealityChannelProvider>
                            <UtmSourceProvider>
                              <ReportedEntityProvider>
                                <BlockedUserProvider me={me}>
                                  <ReportDialogProvider>
                                    <UserProfileDialogProvider>
                                      <ContentViolationInfoProvider>
                                        <JoinersInQueueProvider>
                                          <FlareProvider>{children}</FlareProvider>
                                        </JoinersInQueueProvider>
                                      </ContentViolationInfoProvider>
                                    </UserProfileDialogProvider>
                                  </ReportDialogProvider>
                                </BlockedUserProvider>
                              </ReportedEntityProvider>
                            </UtmSourceProvider>
                          </SelectedRealityChannelProvider>
                        </NavigationProvider>
                      </PushGatewayProvider>
                    </ActivityV2Provider>
                  </PushNotificationProvider>
                </BackgroundLocationProvider>
              </CurrentLocationProvider>
            </FeatureFlagProvider>
          </CoachmarkProvider>
        </UserInteractionHistoryProvider>
      </ClientSettingsProvider>
    </EntryPointPathnameProvider>
  )
}
