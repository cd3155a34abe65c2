import { graphql } from 'react-relay'
import { matchPath, Navigate, Route } from 'react-router'
import type { AppRouterV2_me$key } from '@/__generated__/AppRouterV2_me.graphql'
import type { AppRouterV2_query$key } from '@/__generated__/AppRouterV2_query.graphql'
import { useCoachmarks } from '@/accounts/hints/CoachmarkContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { usePreload } from '@/core/loading/usePreload'
import { VisitedPage } from '@/core/navigation/page/VisitedPage'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import {
  ActivityCenterRoutes,
  ClubRoutes,
  LegacyRoutePatterns,
  MessagesRoutes,
  NotFoundRoutes,
  NotificationRoutes,
  UserRoutes,
} from '@/core/navigation/routes/routePatterns'
import { TabBarExit, TabBarExitRank } from '@/core/navigation/tab-bar/TabBarExit'
import { TabBarExitContainer } from '@/core/navigation/tab-bar/TabBarExitContainer'
import { useRouter } from '@/core/navigation/useRouter'
import NotFoundPage from '@/ui/pages/NotFoundPage'
import { CoreNavigationFloatingTabBar } from '../tab-bar/CoreNavigationFloatingTabBar'
import { TabBarEntrance } from '../tab-bar/TabBarEntrance'
import { TABS } from './TABS'
import { TabPage } from './TabPage'
import { useDocumentTitle } from './useDocumentTitle'

/** Redirects for addresses without a page. They replace the history entry, or a step back would lead forward again. */
const REDIRECTS = [
  [LegacyRoutePatterns.map, ActivityCenterRoutes.deprecatedMap],
  [LegacyRoutePatterns.messages, MessagesRoutes.recentMessages],
  [LegacyRoutePatterns.clubs, ClubRoutes.clubs],
  [LegacyRoutePatterns.notifications, NotificationRoutes.notifications],
  [LegacyRoutePatterns.user, UserRoutes.profile],
  ['*', NotFoundRoutes.fourOhFour],
] as const

/** The app begins with the map, or with the list for people who have not seen the tour yet. */
function FirstPage() {
  const hasSeenTour = useCoachmarks().isFlowComplete('ONBOARDING_ACTIVITY_CENTER_FLOW')
  const { deprecatedMap, activityCenter } = ActivityCenterRoutes
  return <Navigate to={hasSeenTour || isEmbedded ? deprecatedMap : activityCenter} replace />
}

/** For administrators, without a tab bar. */
const INTERNAL_PATH = '/internal'

const TAB_PATHS = TABS.flatMap(({ paths }) => paths)
/** The content of all tabs comes first. */
const AHEAD = [...TABS.map(({ Content }) => Content), ...TABS.flatMap(({ Next }) => Next ?? [])]

interface Props {
  me: AppRouterV2_me$key
  query: AppRouterV2_query$key
}

/** The pages under the tab bar. */
export function AppRouterV2(props: Props) {
  const me = useFragmentData(
    graphql`
      fragment AppRouterV2_me on User {
        isSuperAdmin
        ...CoreNavigationFloatingTabBar_me
      }
    `,
    props.me,
  )
  const query = useFragmentData(
    graphql`
      fragment AppRouterV2_query on Query {
        ...CoreNavigationFloatingTabBar_query
      }
    `,
    props.query,
  )
  const { isSuperAdmin } = me
  usePreload(AHEAD)
  const { t } = useTranslation()
  const { pathname } = useRouter().location
  const tab = TABS.find(({ paths }) => paths.some((path) => matchPath(path, pathname)))
  useDocumentTitle(tab && t(tab.title))
  return (
    <>
      <TabBarEntrance>
        {!pathname.startsWith(INTERNAL_PATH) && <CoreNavigationFloatingTabBar query={query} me={me} />}
      </TabBarEntrance>
      <TabBarExitContainer>
        <TabBarExit isActive rankWhenActive={TabBarExitRank.INACTIVE_ROOT} />
      </TabBarExitContainer>
      {TABS.map((tab) => (
        <VisitedPage key={tab.name} paths={tab.paths} pageClassname={`quillmar-${tab.name}-page`}>
          <TabPage tab={tab} isSuperAdmin={isSuperAdmin} />
        </VisitedPage>
      ))}
      <RootRoutes>
        {isSuperAdmin && <Route path={`${INTERNAL_PATH}/*`} element={<NotFoundPage />} />}
        <Route path={NotFoundRoutes.fourOhFour} element={<NotFoundPage />} />
        {TAB_PATHS.map((path) => (
          <Route key={path} path={path} element={null} />
        ))}
        <Route path="/" element={<FirstPage />} />
        {REDIRECTS.map(([path, target]) => (
          <Route key={path} path={path} element={<Navigate to={target} replace />} />
        ))}
      </RootRoutes>
    </>
  )
}
