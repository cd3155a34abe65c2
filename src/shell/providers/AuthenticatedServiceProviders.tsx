import type { PropsWithChildren } from 'react'
import { graphql } from 'react-relay'
import type { AuthenticatedServiceProviders_me$key } from '@/__generated__/AuthenticatedServiceProviders_me.graphql'
import type { AuthenticatedServiceProviders_query$key } from '@/__generated__/AuthenticatedServiceProviders_query.graphql'
import { CoachmarkProvider } from '@/accounts/hints/CoachmarkProvider'
import { UtmSourceProvider } from '@/core/analytics/UtmSourceProvider'
import { NavigationProvider } from '@/core/device/NavigationProvider'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { BackgroundLocationProvider } from '@/location/background/BackgroundLocationProvider'
import { SelectNavigationAppDrawer } from '@/location/navigation-apps/SelectNavigationAppDrawer'
import { ShareEndListener } from '@/location/sharing/own-shares/ShareEndListener'
import { PushNotificationProvider } from '@/notifications/push/PushNotificationProvider'
import { FlareProvider } from '@/raids/flares/FlareProvider'
import { JoinersInQueueProvider } from '@/raids/team-up/JoinersInQueueProvider'
import { DialogServiceProviders } from './DialogServiceProviders'
import { SessionServiceProviders } from './SessionServiceProviders'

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
        ...SessionServiceProviders_me
        ...DialogServiceProviders_me
      }
    `,
    props.me,
  )
  const query = useFragmentData(
    graphql`
      fragment AuthenticatedServiceProviders_query on Query {
        ...SessionServiceProviders_query
      }
    `,
    props.query,
  )
  return (
    <SessionServiceProviders me={me} query={query}>
      <ShareEndListener userId={me.id} />
      <CoachmarkProvider>
        <BackgroundLocationProvider>
          <PushNotificationProvider userId={me.id}>
            <NavigationProvider SelectNavigationAppDrawer={SelectNavigationAppDrawer}>
              <UtmSourceProvider>
                <JoinersInQueueProvider>
                  <FlareProvider>
                    <DialogServiceProviders me={me}>{children}</DialogServiceProviders>
                  </FlareProvider>
                </JoinersInQueueProvider>
              </UtmSourceProvider>
            </NavigationProvider>
          </PushNotificationProvider>
        </BackgroundLocationProvider>
      </CoachmarkProvider>
    </SessionServiceProviders>
  )
}
