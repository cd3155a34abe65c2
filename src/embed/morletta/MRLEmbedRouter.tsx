import { useEffect } from 'react'
import { Navigate, Route } from 'react-router'
import { VisitedPage } from '@/core/navigation/page/VisitedPage'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import { ActivityCenterRoutes, NotFoundRoutes } from '@/core/navigation/routes/routePatterns'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import NotFoundPage from '@/ui/pages/NotFoundPage'
import { EmbedExitButton } from './EmbedExitButton'
import { MRLEmbedMapAndActivitiesPage } from './MRLEmbedMapAndActivitiesPage'

const PAGE_PATHS = Object.values(ActivityCenterRoutes)

/** Offers the phone app, over the map, for pages that are not available inside the game. */
function OfferApp() {
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  useEffect(() => showGetQuillmarDialog(), [showGetQuillmarDialog])
  return <Navigate to={ActivityCenterRoutes.deprecatedMap} replace />
}

/** The pages inside Morletta: a single one, and the way to the rest of the app. */
export const MRLEmbedRouter = () => (
  <>
    <VisitedPage paths={PAGE_PATHS}>
      <MRLEmbedMapAndActivitiesPage />
    </VisitedPage>
    <RootRoutes>
      {PAGE_PATHS.map((path) => (
        <Route key={path} path={path} element={null} />
      ))}
      <Route path="/" element={<Navigate to={ActivityCenterRoutes.activityCenter} replace />} />
      <Route path={NotFoundRoutes.fourOhFour} element={<NotFoundPage />} />
      <Route path="*" element={<OfferApp />} />
    </RootRoutes>
    <EmbedExitButton />
  </>
)
