import { type PropsWithChildren, useCallback } from 'react'
import { matchPath } from 'react-router'
import { NavigationBlocker } from '@/core/navigation/NavigationBlocker'
import {
  ActivityCenterRoutes,
  ExperienceClubRoutes,
  ExperienceRoutes,
  NotFoundRoutes,
} from '@/core/navigation/routes/routePatterns'
import { useGetQuillmarDialog } from '@/ui/get-quillmar/GetQuillmarDialogContext'
import { useMessagePaths } from './messages/useMessagePaths'

const PATHS = [
  ...Object.values(ActivityCenterRoutes),
  ...ExperienceClubRoutes,
  ExperienceRoutes.meetup,
  NotFoundRoutes.fourOhFour,
]

/** Keeps players on the pages that Grimhollow has. Links to other pages offer the whole app instead. */
export function StayInGrimhollow({ children }: PropsWithChildren) {
  const { showGetQuillmarDialog } = useGetQuillmarDialog()
  const messagePaths = useMessagePaths()
  const isOutside = useCallback(
    (pathname: string) => ![...PATHS, ...messagePaths].some((path) => matchPath(path, pathname)),
    [messagePaths],
  )
  return (
    <NavigationBlocker shouldBlock={isOutside} onNavBlocked={showGetQuillmarDialog}>
      {children}
    </NavigationBlocker>
  )
}
