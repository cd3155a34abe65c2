import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { CorvantaApp_me$key } from '@/__generated__/CorvantaApp_me.graphql'
import type { CorvantaApp_query$key } from '@/__generated__/CorvantaApp_query.graphql'
import { SharedGlobalFlows } from '@/accounts/standing/SharedGlobalFlows'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { setErrorReportUser } from '@/core/reporting/errorReports'
import { CorvantaRouter } from '@/embed/grimhollow/CorvantaRouter'
import { StayInGrimhollow } from '@/embed/grimhollow/StayInGrimhollow'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { DialogServiceProviders } from '../providers/DialogServiceProviders'
import { SessionServiceProviders } from '../providers/SessionServiceProviders'
import { LateServices } from './lazyServices'
import { StartReporter } from './StartReporter'

const PROFILES = { disableInviteToClubs: true, impersonateAppIdOnFriendInvite: true }

interface Props {
  me: CorvantaApp_me$key
  query: CorvantaApp_query$key
}

/**
 * The signed-in app inside Grimhollow: a few pages in the game's style, without the tab bar. It has no hints, push
 * notifications or background location. Links to other pages offer the whole app instead.
 */
export default function CorvantaApp(props: Props) {
  const me = useFragmentData(
    graphql`
      fragment CorvantaApp_me on User {
        id
        ...SessionServiceProviders_me
        ...BlockedUserProvider_me
        ...SharedGlobalFlows_me
        ...BackgroundLocationSharingService_me
      }
    `,
    props.me,
  )
  const query = useFragmentData(
    graphql`
      fragment CorvantaApp_query on Query {
        ...SessionServiceProviders_query
      }
    `,
    props.query,
  )
  useEffect(() => setErrorReportUser({ id: me.id }), [me.id])
  return (
    <SessionServiceProviders me={me} query={query}>
      <StartReporter />
      <UIErrorBoundarySilent>
        <LateServices me={me} />
      </UIErrorBoundarySilent>
      <StayInGrimhollow>
        <DialogServiceProviders me={me} profiles={PROFILES}>
          <SharedGlobalFlows me={me} />
          <CorvantaRouter />
        </DialogServiceProviders>
      </StayInGrimhollow>
    </SessionServiceProviders>
  )
}
