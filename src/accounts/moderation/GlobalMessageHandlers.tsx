import { useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useAuthProvider } from '../session/AuthContext'
import { useAccountViolations } from './AccountViolationsContext'

const AccountWarningDialog = lazyPart(() => import('./AccountWarningDialog'))

/** Tells a person at once what moderation has decided about them. Who is banned or suspended then leaves the app. */
export function GlobalMessageHandlers() {
  const myTopicId = useMyTopicId()
  const { logout } = useAuthProvider()
  const { setIsBanned, setIsSuspended } = useAccountViolations()
  const [warning, setWarning] = useState<'open' | 'closed'>()

  usePush(myTopicId, PushJsonAction.PERMANENT_BAN, ({ reasons }) => setIsBanned(reasons, logout))
  usePush(myTopicId, PushJsonAction.SUSPEND, ({ expirationMs, reasons }) =>
    setIsSuspended(expirationMs, reasons, logout),
  )
  usePush(myTopicId, PushJsonAction.WARN, () => setWarning('open'))
  return (
    warning && (
      <UIErrorBoundarySilent>
        <AccountWarningDialog isOpen={warning === 'open'} close={() => setWarning('closed')} />
      </UIErrorBoundarySilent>
    )
  )
}
