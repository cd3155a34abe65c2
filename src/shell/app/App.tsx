import { useEffect } from 'react'
import { graphql } from 'react-relay'
import { Route } from 'react-router'
import type { App_me$key } from '@/__generated__/App_me.graphql'
import type { App_query$key } from '@/__generated__/App_query.graphql'
import { CoachmarkIntentProvider } from '@/accounts/hints/CoachmarkIntentProvider'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import { LegacyRoutePatterns } from '@/core/navigation/routes/routePatterns'
import { setErrorReportUser } from '@/core/reporting/errorReports'
import { AuthenticatedServiceProviders } from '../providers/AuthenticatedServiceProviders'
import { ExperienceRouter, MRLEmbedAppShell } from './lazyApps'
import { StandardAppShell } from './StandardAppShell'
import { StartReporter } from './StartReporter'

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
        ...AppGlobalFlows_me
        ...SharedGlobalFlows_me
        ...AppRouterV2_me
        ...BackgroundLocationSharingService_me
      }
    `,
    props.me,
  )
  const query = useFragmentData(
    graphql`
      fragment App_query on Query {
        ...AuthenticatedServiceProviders_query
        ...AppRouterV2_query
        ...AppIconBadge_query
      }
    `,
    props.query,
  )
  useEffect(() => setErrorReportUser({ id: me.id }), [me.id])

  return (
    <AuthenticatedServiceProviders me={me} query={query}>
      <StartReporter />
      <CoachmarkIntentProvider>
        <RootRoutes>
          <Route path={LegacyRoutePatterns.experience} element={<ExperienceRouter />} />
          <Route
            path="*"
            element={
              isEmbeddedInMrl ? <MRLEmbedAppShell me={me} /> : <StandardAppShell me={me} query={query} />
            }
          />
        </RootRoutes>
      </CoachmarkIntentProvider>
    </AuthenticatedServiceProviders>
  )
}
