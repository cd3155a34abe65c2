import { useState } from 'react'
import { graphql } from 'react-relay'
import type { GlobalMessageHandlers_me$key } from '@/__generated__/GlobalMessageHandlers_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useAuthProvider } from '../session/AuthContext'
import { useAccountViolations } from './AccountViolationsContext'

const AccountWarningDialog = lazyPart(() => import('./AccountWarningDialog'))

/** Shows at once what moderation has decided about the person. Who is banned or suspended then leaves the app. */
export function GlobalMessageHandlers({ me }: { me: GlobalMessageHandlers_me$key }) {
  const { topicId } = useFragmentData(
    graphql`
      fragment GlobalMessageHandlers_me on User {
        topicId
      }
    `,
    me,
  )
  const { logout } = useAuthProvider()
  const { setIsBanned, setIsSuspended } = useAccountViolations()
  const [warning, setWarning] = useState<'open' | 'closed'>()

  usePushHandler(topicId, 'QUILLMAR_JSON', ({ action, actionData }) => {
    const { reasons, expirationMs } = Object(actionData)
    if (action === PushJsonAction.PERMANENT_BAN) setIsBanned(reasons, logout)
    if (action === PushJsonAction.SUSPEND) setIsSuspended(expirationMs, reasons, logout)
    if (action === PushJsonAction.WARN) setWarning('open')
  })
  return (
    warning && (
      <UIErrorBoundarySilent>
        <AccountWarningDialog isOpen={warning === 'open'} close={() => setWarning('closed')} />
      </UIErrorBoundarySilent>
    )
  )
}
