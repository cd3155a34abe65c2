import { BrowserRouter, Route, Routes } from 'react-router'
import { lazyView } from '@/core/loading/lazyView'
import { BrowserBackHandler } from '@/core/navigation/back/BrowserBackHandler'

export const MainAppRoot = lazyView(() => import('./MainAppRoot'))

/** For developers: it comes with the local backend, never in a release. */
const GalleryPage = import.meta.env.MODE === 'backend' && lazyView(() => import('./gallery/GalleryPage'))

/** The roots of the app, by the addresses at which they open. */
export const RouteRoots = () => (
  // With transitions, state that is set beside a `navigate` would be drawn before the address changes.
  <BrowserRouter useTransitions={false}>
    <BrowserBackHandler />
    <Routes>
      {GalleryPage && <Route path="/gallery" element={<GalleryPage />} />}
      <Route path="*" element={<MainAppRoot />} />
    </Routes>
  </BrowserRouter>
)
