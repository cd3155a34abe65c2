import type { ComponentProps } from 'react'
import { CoachmarkProvider } from '@/accounts/hints/CoachmarkProvider'
import { UtmSourceProvider } from '@/core/analytics/UtmSourceProvider'
import { NavigationProvider, type SelectNavigationAppDrawerProps } from '@/core/device/NavigationProvider'
import { lazyPart } from '@/core/loading/lazyPart'
import { BackgroundLocationProvider } from '@/location/background/BackgroundLocationProvider'
import { PushNotificationProvider } from '@/notifications/push/PushNotificationProvider'
import { FlareProvider } from '@/raids/flares/FlareProvider'
import { JoinersInQueueProvider } from '@/raids/team-up/JoinersInQueueProvider'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { DialogServiceProviders } from './DialogServiceProviders'
import { SessionServiceProviders } from './SessionServiceProviders'

const LazyDrawer = lazyPart(() => import('@/location/navigation-apps/SelectNavigationAppDrawer'))

/** Its code loads when somebody has several apps to choose from. */
const SelectNavigationAppDrawer = (props: SelectNavigationAppDrawerProps) =>
  props.apps.length > 0 && (
    <UIErrorBoundary>
      <LazyDrawer {...props} />
    </UIErrorBoundary>
  )

type Session = ComponentProps<typeof SessionServiceProviders>

interface Props extends Session {
  me: Session['me'] & ComponentProps<typeof DialogServiceProviders>['me'] & { readonly id: string }
}

/** The services for a signed-in person's screens, in addition to `InnerAppProviders`. Each can use those above it. */
export const AuthenticatedServiceProviders = ({ children, me, query }: Props) => (
  <SessionServiceProviders me={me} query={query}>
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
