import { Suspense } from 'react'
import { Navigate, Route } from 'react-router'
import { AuthProvider } from '@/accounts/session/AuthProvider'
import { GraphQLEnvironmentProvider } from '@/core/graphql/GraphQLEnvironmentProvider'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import { getOAuthPath } from '@/core/navigation/routes/oAuthPaths'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import NotFoundPage from '@/ui/pages/NotFoundPage'
import { ToastProvider } from '@/ui/toasts/ToastProvider'
import { DiscordOAuthPage } from '@/users/connections/linking/DiscordOAuthPage'
import { OAuthLinkErrorView } from '@/users/connections/linking/OAuthLinkErrorView'

/** The pages that outside services send people back to. They need only a few of the app's services. */
export default function OAuthRouteRoot() {
  return (
    <UIErrorBoundary>
      <Suspense fallback={<UIDelayedSpinner />}>
        <GraphQLEnvironmentProvider>
          <AuthProvider>
            <ToastProvider>
              <RootRoutes>
                <Route path={getOAuthPath('discord')} element={<DiscordOAuthPage />} />
                <Route path={getOAuthPath('notAvailable')} element={<NotFoundPage />} />
                <Route path={getOAuthPath('error')} element={<OAuthLinkErrorView />} />
                <Route path="*" element={<Navigate to={getOAuthPath('notAvailable')} replace />} />
              </RootRoutes>
            </ToastProvider>
          </AuthProvider>
        </GraphQLEnvironmentProvider>
      </Suspense>
    </UIErrorBoundary>
  )
}
