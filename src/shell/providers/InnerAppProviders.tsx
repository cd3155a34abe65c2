import type { PropsWithChildren } from 'react'
import { AccountViolationsProvider } from '@/accounts/moderation/AccountViolationsProvider'
import { AuthProvider } from '@/accounts/session/AuthProvider'
import { OAuthProvider } from '@/accounts/sign-in/OAuthProvider'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { AppPermissionProvider } from '@/core/device/AppPermissionProvider'
import { VersionInfoProvider } from '@/core/device/VersionInfoProvider'
import { FeatureFlagProvider } from '@/core/flags/FeatureFlagProvider'
import { useStandaloneSettings } from '@/core/settings/StandaloneSettingsContext'
import { StandaloneSettingsProvider } from '@/core/settings/StandaloneSettingsProvider'
import { AppUpdateProvider } from '../updates/AppUpdateProvider'

/** The feature flags for everybody. In the signed-in app, the flags of the person replace them. */
const ExposedFlagsProvider = ({ children }: PropsWithChildren) => (
  <FeatureFlagProvider featureFlags={useStandaloneSettings().exposedFeatureFlags}>
    {children}
  </FeatureFlagProvider>
)

/** The session and the services that it needs. Each can use those above it, and all of `OuterAppProviders`. */
export const InnerAppProviders = ({ children }: PropsWithChildren) => (
  <AppPermissionProvider>
    <AccountViolationsProvider>
      <AuthProvider>
        <OAuthProvider>
          <StandaloneSettingsProvider>
            <ExposedFlagsProvider>
              <VersionInfoProvider>
                <AppUpdateProvider>
                  <AnalyticsProvider contextArgs={{}}>{children}</AnalyticsProvider>
                </AppUpdateProvider>
              </VersionInfoProvider>
            </ExposedFlagsProvider>
          </StandaloneSettingsProvider>
        </OAuthProvider>
      </AuthProvider>
    </AccountViolationsProvider>
  </AppPermissionProvider>
)
