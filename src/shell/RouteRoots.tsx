import { BrowserRouter, Route, Routes } from 'react-router'
import { isEmbedded } from '@/core/host/hostBridge'
import { lazyView } from '@/core/loading/lazyView'
import { BrowserBackHandler } from '@/core/navigation/back/BrowserBackHandler'
import { RouteSegment } from '@/core/navigation/routes/RouteSegment'
import { isPlainWeb } from '@/core/platform/platform'
import { isHostPageAddress, isOAuthAddress, isPublicAddress } from './rootAddresses'

const MainAppRoot = lazyView(() => import('./MainAppRoot'))
const OAuthRouteRoot = lazyView(() => import('./oauth/OAuthRouteRoot'))
const EmbedRouteRoot = lazyView(() => import('@/embed/host-pages/EmbedRouteRoot'))
const PublicSiteRoot = lazyView(() => import('@/public-web/PublicSiteRoot'))

/** For developers: part of builds with the local backend, but never of a release. */
const GalleryPage = import.meta.env.MODE === 'backend' && lazyView(() => import('./gallery/GalleryPage'))

const findFirstRoot = () => {
  if (isPlainWeb && isOAuthAddress()) return OAuthRouteRoot
  if (isPlainWeb && isPublicAddress()) return PublicSiteRoot
  return isHostPageAddress() ? EmbedRouteRoot : MainAppRoot
}

/** Loads the root of the address at which the page was opened. */
export const loadFirstRoot = () => findFirstRoot().preload()

/** The roots of the app, by the addresses at which they open. */
export const RouteRoots = () => (
  // With transitions, state that is set together with a `navigate` would be drawn before the address changes.
  <BrowserRouter useTransitions={false}>
    <BrowserBackHandler />
    <Routes>
      {GalleryPage && <Route path="/gallery" element={<GalleryPage />} />}
      {isPlainWeb && <Route path={`/${RouteSegment.oauth}/*`} element={<OAuthRouteRoot />} />}
      {isPlainWeb && <Route path={`/${RouteSegment.public}/*`} element={<PublicSiteRoot />} />}
      {isEmbedded && <Route path={`/${RouteSegment.embed}/*`} element={<EmbedRouteRoot />} />}
      <Route path="*" element={<MainAppRoot />} />
    </Routes>
  </BrowserRouter>
)
