import type { PropsWithChildren } from 'react'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { UtmSourceProvider } from '@/core/analytics/UtmSourceProvider'
import { NavigationProvider } from '@/core/device/NavigationProvider'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { CurrentLocationProvider } from '@/location/position/CurrentLocationProvider'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { UIBreakpointProvider } from '@/ui/viewport/UIBreakpointProvider'
import { PublicAuthProvider } from './sign-in/PublicAuthProvider'

/** The services for every public page. Each can use those above it. */
export const PublicProviders = ({ children }: PropsWithChildren) => (
  <GraphQLEnvironmentProvider endpoint="public">
    <ToastProvider>
      <NavigationProvider>
        <AnalyticsProvider contextArgs={{}}>
          <CurrentLocationProvider syncLocationToBackend={false}>
            <UtmSourceProvider>
              <PublicAuthProvider>
                <UIBreakpointProvider>{children}</UIBreakpointProvider>
              </PublicAuthProvider>
            </UtmSourceProvider>
          </CurrentLocationProvider>
        </AnalyticsProvider>
      </NavigationProvider>
    </ToastProvider>
  </GraphQLEnvironmentProvider>
)
