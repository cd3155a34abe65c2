import { matchPath, Navigate, Route } from 'react-router'
import { lazyPart } from '@/core/loading/lazyPart'
import { VisitedPage } from '@/core/navigation/page/VisitedPage'
import { RedirectWithParams } from '@/core/navigation/RedirectWithParams'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import {
  ActivityCenterRoutes,
  ExperienceClubRoutes,
  ExperienceGrhMessagesRoutes,
  ExperienceRoutes,
  MessagesRoutes,
  NotFoundRoutes,
  SHORT_GRH_CHAT_ROUTE,
} from '@/core/navigation/routes/routePatterns'
import { classNames } from '@/ui/classNames'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { CorvantaMapAndActivitiesPage } from './CorvantaMapAndActivitiesPage'
import styles from './CorvantaRouter.module.css'
import CorvantaSorryPage from './CorvantaSorryPage'
import { useMessagePaths } from './messages/useMessagePaths'

const isOpening = (path: string) => matchPath(path, window.location.pathname) !== null

const ExperienceClubPage = lazyPart(() => import('../experiences/ExperienceClubPage'), UIDelayedSpinner)
const ExperienceMeetupPage = lazyPart(() => import('../experiences/ExperienceMeetupPage'), UIDelayedSpinner)
const ExperienceCorvantaThemedDmsPage = lazyPart(() => {
  // Loads what it shows first at the same time.
  const content = isOpening(ExperienceGrhMessagesRoutes.chat)
    ? import('@/chat/conversation/DmChannelFetcher')
    : import('@/chat/page/MessagesPageMainContent')
  content.catch(() => {})
  return import('./messages/ExperienceCorvantaThemedDmsPage')
}, UIDelayedSpinner)

// The router is drawn only after the first queries, but its code has loaded before that.
if (Object.values(ExperienceGrhMessagesRoutes).some(isOpening)) {
  ExperienceCorvantaThemedDmsPage.preload().catch(() => {})
}

const LIST_PATHS = Object.values(ActivityCenterRoutes)

/** Where links to messages lead. */
const MESSAGE_LINKS = [
  [MessagesRoutes.recentMessages, ExperienceGrhMessagesRoutes.recentMessages],
  [MessagesRoutes.requests, ExperienceGrhMessagesRoutes.requests],
  [MessagesRoutes.chat, ExperienceGrhMessagesRoutes.chat],
  [SHORT_GRH_CHAT_ROUTE, ExperienceGrhMessagesRoutes.chat],
] as const

/** The pages inside Grimhollow. */
export function CorvantaRouter() {
  const messagePaths = useMessagePaths()
  return (
    <>
      <VisitedPage paths={LIST_PATHS} pageClassname={styles.page}>
        <CorvantaMapAndActivitiesPage />
      </VisitedPage>
      <VisitedPage paths={messagePaths} pageClassname={classNames(styles.page, styles.messages)}>
        <ExperienceCorvantaThemedDmsPage />
      </VisitedPage>
      <RootRoutes>
        {[...LIST_PATHS, ...messagePaths].map((path) => (
          <Route key={path} path={path} element={null} />
        ))}
        {MESSAGE_LINKS.map(
          ([path, target]) =>
            messagePaths.includes(target) && (
              <Route key={path} path={path} element={<RedirectWithParams to={target} />} />
            ),
        )}
        {ExperienceClubRoutes.map((path) => (
          <Route key={path} path={path} element={<ExperienceClubPage />} />
        ))}
        <Route path={ExperienceRoutes.meetup} element={<ExperienceMeetupPage />} />
        <Route path={NotFoundRoutes.fourOhFour} element={<CorvantaSorryPage />} />
        <Route path="*" element={<Navigate to={NotFoundRoutes.fourOhFour} replace />} />
      </RootRoutes>
    </>
  )
}
