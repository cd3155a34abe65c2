import { loadMapScript } from '@/activity/page/lazyViews'
import { isEmbeddedInGrimh, isEmbeddedInMrl } from '@/core/host/hostBridge'
import { lazyPart } from '@/core/loading/lazyPart'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

export const CorvantaApp = lazyPart(() => import('./CorvantaApp'), UIDelayedSpinner)
export const ExperienceRouter = lazyPart(
  () => import('@/embed/experiences/ExperienceRouter'),
  UIDelayedSpinner,
)
export const MRLEmbedAppShell = lazyPart(() => import('./MRLEmbedAppShell'), UIDelayedSpinner)

/** Loads the code for the address beside the first queries, not after them. */
export function loadFirstPage(): void {
  loadMapScript()
  const parts = [
    isEmbeddedInGrimh && CorvantaApp,
    isEmbeddedInMrl && MRLEmbedAppShell,
    window.location.pathname.startsWith(ExperienceRoutes.root) && ExperienceRouter,
  ]
  for (const part of parts) if (part) part.loadAhead().catch(() => {})
}
