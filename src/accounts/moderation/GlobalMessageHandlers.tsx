import { useRef } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { GlobalMessageHandlers_me$key } from '@/__generated__/GlobalMessageHandlers_me.graphql'
import { logFailure } from '@/core/graphql/logFailure'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { useMyTopicId } from '@/core/realtime/PushGatewayContext'
import { PushJsonAction } from '@/core/realtime/PushJsonAction'
import { usePush } from '@/core/realtime/usePush'
import { useTopicFetch } from '@/core/realtime/useTopicFetch'
import { useDialog } from '@/ui/dialogs/useDialog'
import { useAuthProvider } from '../session/AuthContext'
import { useAccountViolations } from './AccountViolationsContext'

const AccountWarningDialog = lazyPart(() => import('./AccountWarningDialog'))

/** Shows a ban, suspension or warning as soon as moderation decides on it. Closing a ban or suspension logs out. */
export function GlobalMessageHandlers({ me }: { me: GlobalMessageHandlers_me$key }) {
  const environment = useRelayEnvironment()
  const myTopicId = useMyTopicId()
  const { logout } = useAuthProvider()
  const { setIsBanned, setIsSuspended } = useAccountViolations()
  const { punishmentStatus } = useFragmentData(
    graphql`
      fragment GlobalMessageHandlers_me on User {
        punishmentStatus {
          hasActiveWarning
        }
      }
    `,
    me,
  )
  /** Whether the person knows of the warning. One from before the start is shown by `AccountViolationsView`. */
  const isWarned = useRef(punishmentStatus?.hasActiveWarning ?? false)
  const warning = useDialog((_, controls) => <AccountWarningDialog {...controls} />)

  const warn = () => {
    isWarned.current = true
    warning.open()
  }
  const leave = () => void logout('refusal')
  usePush(myTopicId, PushJsonAction.PERMANENT_BAN, ({ reasons }) => setIsBanned(reasons, leave))
  usePush(myTopicId, PushJsonAction.SUSPEND, ({ expirationMs, reasons }) =>
    setIsSuspended(expirationMs, reasons, leave),
  )
  usePush(myTopicId, PushJsonAction.WARN, warn)

  // Finds a warning that was missed while offline. For a missed ban or suspension, the refused request logs out.
  useTopicFetch(myTopicId, async () => {
    try {
      const { hasActiveWarning } = await loadWithRetry(() => import('./hasActiveWarning'))
      const isWarnedNow = await hasActiveWarning(environment)
      if (isWarnedNow && !isWarned.current) warn()
      isWarned.current = isWarnedNow
    } catch (failure) {
      logFailure('GlobalMessageHandlers_Query', failure as Error)
      throw failure
    }
  })
  return warning.dialog
}
