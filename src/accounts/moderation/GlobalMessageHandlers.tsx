import { useState } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { GlobalMessageHandlers_me$key } from '@/__generated__/GlobalMessageHandlers_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { applyFlareUpdate } from '@/map/flares/applyFlareUpdate'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useBlockedByRefresh } from '@/users/blocked/useBlockedByRefresh'
import { useAuthProvider } from '../session/AuthContext'
import { useAccountViolations } from './AccountViolationsContext'

const AccountWarningDialog = lazyPart(() => import('./AccountWarningDialog'))

/**
 * Acts at once on what the backend tells a person: what moderation has decided about them, who has blocked them, and
 * flares near by. Who is banned or suspended then leaves the app.
 */
export function GlobalMessageHandlers({ me }: { me: GlobalMessageHandlers_me$key }) {
  const { id, topicId } = useFragmentData(
    graphql`
      fragment GlobalMessageHandlers_me on User {
        id
        topicId
      }
    `,
    me,
  )
  const environment = useRelayEnvironment()
  const { logout } = useAuthProvider()
  const { setIsBanned, setIsSuspended } = useAccountViolations()
  const refreshBlockedBy = useBlockedByRefresh()
  const [warning, setWarning] = useState<'open' | 'closed'>()

  usePushHandler(topicId, 'QUILLMAR_JSON', ({ action, actionData }) => {
    const data = Object(actionData)
    if (action === PushJsonAction.PERMANENT_BAN) setIsBanned(data.reasons, logout)
    if (action === PushJsonAction.SUSPEND) setIsSuspended(data.expirationMs, data.reasons, logout)
    if (action === PushJsonAction.WARN) setWarning('open')
    if (action === PushJsonAction.REFRESH_BLOCKED_USERES && data.blockedUserId === id) refreshBlockedBy()
    if (action === PushJsonAction.MRL_BEACON_UPDATE) applyFlareUpdate(environment, data)
  })
  return (
    warning && (
      <UIErrorBoundarySilent>
        <AccountWarningDialog isOpen={warning === 'open'} close={() => setWarning('closed')} />
      </UIErrorBoundarySilent>
    )
  )
}
