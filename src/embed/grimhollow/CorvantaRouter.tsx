import { Navigate, Route } from 'react-router'
import { lazyPart } from '@/core/loading/lazyPart'
import { VisitedPage } from '@/core/navigation/page/VisitedPage'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import {
  ActivityCenterRoutes,
  ExperienceClubRoutes,
  ExperienceRoutes,
  NotFoundRoutes,
} from '@/core/navigation/routes/routePatterns'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { CorvantaMapAndActivitiesPage } from './CorvantaMapAndActivitiesPage'
import CorvantaSorryPage from './CorvantaSorryPage'

const ExperienceClubPage = lazyPart(() => import('../experiences/ExperienceClubPage'), UIDelayedSpinner)
const ExperienceMeetupPage = lazyPart(() => import('../experiences/ExperienceMeetupPage'), UIDelayedSpinner)

const LIST_PATHS = Object.values(ActivityCenterRoutes)

const ROOTS = [
  ActivityCenterRoutes.deprecatedMap,
  ActivityCenterRoutes.activityCenter,
  ExperienceRoutes.root,
  NotFoundRoutes.fourOhFour,
]

/** Whether only the whole app has a page there. */
export const isOutsideGrimhollow = (pathname: string): boolean =>
  !ROOTS.some((root) => pathname.startsWith(root))

/** The pages inside Grimhollow. */
export const CorvantaRouter = () => (
  <>
    <VisitedPage paths={LIST_PATHS}>
      <CorvantaMapAndActivitiesPage />
    </VisitedPage>
    <RootRoutes>
      {LIST_PATHS.map((path) => (
        <Route key={path} path={path} element={null} />
      ))}
      {ExperienceClubRoutes.map((path) => (
        <Route key={path} path={path} element={<ExperienceClubPage />} />
      ))}
      <Route path={ExperienceRoutes.meetup} element={<ExperienceMeetupPage />} />
      <Route path={NotFoundRoutes.fourOhFour} element={<CorvantaSorryPage />} />
      <Route path="*" element={<Navigate to={NotFoundRoutes.fourOhFour} replace />} />
    </RootRoutes>
  </>
)
