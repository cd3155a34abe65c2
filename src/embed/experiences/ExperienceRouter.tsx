import { matchPath, Navigate, Route } from 'react-router'
import { lazyPart } from '@/core/loading/lazyPart'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import {
  ExperienceClubRoutes,
  ExperienceRoutes,
  NotFoundRoutes,
} from '@/core/navigation/routes/routePatterns'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'

const MediaSharePage = lazyPart(() => import('@/chat/media-share/MediaSharePage'), UIDelayedSpinner)
const ExperienceClubPage = lazyPart(() => import('./ExperienceClubPage'), UIDelayedSpinner)
const ExperienceMeetupPage = lazyPart(() => import('./ExperienceMeetupPage'), UIDelayedSpinner)

// The router is drawn only after the first queries, but its code has loaded before that.
const isOpening = (path: string) => matchPath(path, window.location.pathname)
if (isOpening(ExperienceRoutes.meetup)) ExperienceMeetupPage.preload().catch(() => {})
if (ExperienceClubRoutes.some(isOpening)) ExperienceClubPage.preload().catch(() => {})

/** Pages that show a single thing, as games and other apps open them. */
export default function ExperienceRouter() {
  return (
    <RootRoutes>
      <Route path={ExperienceRoutes.mediaShare} element={<MediaSharePage />} />
      <Route path={ExperienceRoutes.meetup} element={<ExperienceMeetupPage />} />
      {ExperienceClubRoutes.map((path) => (
        <Route key={path} path={path} element={<ExperienceClubPage />} />
      ))}
      <Route path="*" element={<Navigate to={NotFoundRoutes.fourOhFour} replace />} />
    </RootRoutes>
  )
}
