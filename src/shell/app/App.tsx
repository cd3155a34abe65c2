import { useEffect, useEffectEvent } from 'react'
import { graphql } from 'react-relay'
import { Route } from 'react-router'
import type { App_me$key } from '@/__generated__/App_me.graphql'
import type { App_query$key } from '@/__generated__/App_query.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import { ExperienceRoutes } from '@/core/navigation/routes/routePatterns'
import { useUrlAction } from '@/core/navigation/url-actions/UrlActionContext'
import { useRouter } from '@/core/navigation/useRouter'
import { setErrorReportUser } from '@/core/reporting/errorReports'
import { AuthenticatedServiceProviders } from '../providers/AuthenticatedServiceProviders'
import { StandardAppShell } from './StandardAppShell'

const MediaSharePage = lazyPart(() => import('../media-share/MediaSharePage'))

interface Props {
  me: App_me$key
  query: App_query$key
}

/** The signed-in app with its services. */
export function App(props: Props) {
  const me = useFragmentData(
    graphql`
      fragment App_me on User {
        id
        ...AuthenticatedServiceProviders_me
        ...AppRouterV2_me
      }
    `,
    props.me,
  )
  const query = useFragmentData(
    graphql`
      fragment App_query on Query {
        ...AuthenticatedServiceProviders_query
        ...AppRouterV2_query
      }
    `,
    props.query,
  )
  const { trackClientAction } = useAnalytics()
  const { pathname, search, key } = useRouter().location
  const { pendingAction } = useUrlAction()

  const start = useEffectEvent(() => {
    setErrorReportUser({ id: me.id })
    trackClientAction('StartQuillmar', { pathname, search, action: pendingAction?.actionName ?? '' })
  })
  useEffect(() => start(), [])

  return (
    <AuthenticatedServiceProviders me={me} query={query}>
      <RootRoutes>
        <Route
          path={ExperienceRoutes.mediaShare}
          // Another picture may come while one shows.
          element={<MediaSharePage key={key} />}
        />
        <Route path="*" element={<StandardAppShell me={me} query={query} />} />
      </RootRoutes>
    </AuthenticatedServiceProviders>
  )
}
