import { Suspense } from 'react'
import { Navigate, Route } from 'react-router'
import { HardwareBackHandler } from '@/core/navigation/back/HardwareBackHandler'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import { HostPageRoutes } from '@/core/navigation/routes/routePatterns'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UIErrorBoundary } from '@/ui/errors/UIErrorBoundary'
import { BackToGameButton } from '../frame/BackToGameButton'
import { EmbedAccessDeniedPage } from './EmbedAccessDeniedPage'
import { EmbedPageNotAvailable } from './EmbedPageNotAvailable'
import styles from './EmbedRouteRoot.module.css'

/** The pages that a game opens when it can't let a player into the app. They need neither a session nor the backend. */
export default function EmbedRouteRoot() {
  return (
    <UIErrorBoundary footer={<BackToGameButton />}>
      <HardwareBackHandler />
      <Suspense fallback={<UIDelayedSpinner />}>
        <div className={styles.pages}>
          <RootRoutes>
            <Route path={HostPageRoutes.punishment} element={<EmbedAccessDeniedPage />} />
            <Route path={HostPageRoutes.notAvailable} element={<EmbedPageNotAvailable />} />
            <Route path="*" element={<Navigate to={HostPageRoutes.notAvailable} replace />} />
          </RootRoutes>
        </div>
      </Suspense>
    </UIErrorBoundary>
  )
}
