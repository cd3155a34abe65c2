import { isEmbedded, isEmbeddedInGrimh, isEmbeddedInMrl } from '@/core/host/hostBridge'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { loadGoogleMaps } from '@/map/engine/providers/google/loadGoogleMaps'
import { foreseeMapProvider } from '@/map/page/root/foreseeMapProvider'
import { askFirstQuestions } from './askFirstQuestions'
import { readFirstTab } from './readFirstTab'

/**
 * Loads the signed-in app for whoever is likely to be let in. All that is on its way at the same time shares the line, so
 * the questions go first, then the code that the start is drawn with, then the page's.
 */
export async function loadSignedInApp(): Promise<void> {
  // The address may bring another session, which takes the place of the stored one.
  const isForOther = new URLSearchParams(window.location.search).has(QueryKeys.root.sessionToken)
  const asked = isForOther ? undefined : askFirstQuestions()
  // From the cache, the start's code comes before the answers.
  await Promise.race([import('../MainAppRoot'), asked])

  const firstTab = readFirstTab()
  const parts = [
    // Nothing else takes as long to come as the script of the map's vendor.
    firstTab?.isMap && foreseeMapProvider() === 'GOOGLE' && loadGoogleMaps(),
    import('../app/SignedInApp'),
    isEmbedded && import('@/embed/frame/EmbeddedViewSwitch'),
    isEmbeddedInMrl && import('../app/MRLEmbedAppShell'),
    isEmbeddedInGrimh && import('../app/CorvantaApp'),
    window.location.pathname.startsWith(ExperienceRoutes.root) &&
      import('@/embed/experiences/ExperienceRouter'),
    firstTab?.isList && import('@/activity/page/MapAndActivitiesPageMainContent'),
    firstTab?.isList && import('@/activity/default/DefaultActivityCenterMainContent'),
  ]
  // What fails to come is asked for again by the part of the app that needs it.
  await Promise.allSettled(parts)
}
