import { graphql } from 'react-relay'
import type { GlobalMessageHandlers_me$key } from '@/__generated__/GlobalMessageHandlers_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { usePushHandler } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { useAuthProvider } from '../session/AuthContext'
import { useAccountViolations } from './AccountViolationsContext'

/** Shows at once that moderation has banned or suspended the person, who then leaves the app. */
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
  usePushHandler(topicId, 'QUILLMAR_JSON', ({ action, actionData }) => {
    const { reasons = [], expirationMs } = actionData ?? {}
    if (action === PushJsonAction.PERMANENT_BAN) setIsBanned(reasons, logout)
    if (action === PushJsonAction.SUSPEND) setIsSuspended(expirationMs, reasons, logout)
  })
  return null
}
