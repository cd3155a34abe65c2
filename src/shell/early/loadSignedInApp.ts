import { isEmbedded, isEmbeddedInGrimh, isEmbeddedInMrl } from '@/core/host/hostBridge'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { loadGoogleMaps } from '@/map/engine/providers/google/loadGoogleMaps'
import { predictMapProvider } from '@/map/page/root/predictMapProvider'
import { readFirstTab } from './readFirstTab'
import { sendFirstQueries } from './sendFirstQueries'

/**
 * Loads the signed-in app for people who will probably be let in. Everything that loads at the same time shares the
 * connection, so the queries go first, then the code for the start, then the page's.
 */
export async function loadSignedInApp(): Promise<void> {
  // The address may bring another session, which takes the place of the stored one.
  const isForOther = new URLSearchParams(window.location.search).has(QueryKeys.root.sessionToken)
  const asked = isForOther ? undefined : sendFirstQueries()
  // From the cache, the code for the start arrives before the answers.
  await Promise.race([import('../MainAppRoot'), asked])

  const firstTab = readFirstTab()
  const parts = [
    // Nothing takes longer to load than the script of the map's vendor.
    firstTab?.isMap && predictMapProvider() === 'GOOGLE' && loadGoogleMaps(),
    import('../app/SignedInApp'),
    isEmbedded && import('@/embed/frame/EmbeddedViewSwitch'),
    isEmbeddedInMrl && import('../app/MRLEmbedAppShell'),
    isEmbeddedInGrimh && import('../app/CorvantaApp'),
    window.location.pathname.startsWith(ExperienceRoutes.root) &&
      import('@/embed/experiences/ExperienceRouter'),
    firstTab?.isList && import('@/activity/page/MapAndActivitiesPageMainContent'),
    firstTab?.isList && import('@/activity/default/DefaultActivityCenterMainContent'),
  ]
  // Whatever fails to load is requested again by the part of the app that needs it.
  await Promise.allSettled(parts)
}
