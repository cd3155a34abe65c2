import { type PropsWithChildren, useState } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { isViolationReason } from '@/core/tables/violations'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import type { Violations } from './AccountViolationNotices'
import {
  type AccountViolations,
  AccountViolationsContext,
  HasNoticeContext,
} from './AccountViolationsContext'

const AccountViolationNotices = lazyPart(() => import('./AccountViolationNotices'))

interface State extends Violations {
  onClose?: () => void
}

const NOTHING: State = { isBanned: false, isSuspended: false, suspensionExpirationInMs: 0, reasons: [] }

const readReasons = (reasons: unknown) => (Array.isArray(reasons) ? reasons.filter(isViolationReason) : [])

export function AccountViolationsProvider({ children }: PropsWithChildren) {
  const [state, setState] = useState(NOTHING)

  const [violations] = useState<AccountViolations>(() => ({
    setIsBanned: (reasons, onClose) =>
      setState((state) => ({
        ...state,
        isBanned: true,
        reasons: readReasons(reasons),
        onClose,
      })),
    setIsSuspended: (expirationMs, reasons, onClose) =>
      setState((state) => ({
        ...state,
        isSuspended: true,
        suspensionExpirationInMs: Number(expirationMs),
        reasons: readReasons(reasons),
        onClose,
      })),
  }))

  const close = () => {
    state.onClose?.()
    // Keeps the reasons, which can still be seen during the closing animation.
    setState({ ...state, isBanned: false, isSuspended: false, onClose: undefined })
  }

  return (
    <AccountViolationsContext value={violations}>
      <HasNoticeContext value={state.isBanned || state.isSuspended}>{children}</HasNoticeContext>
      {state !== NOTHING && (
        <UIErrorBoundarySilent>
          <AccountViolationNotices violations={state} close={close} />
        </UIErrorBoundarySilent>
      )}
    </AccountViolationsContext>
  )
}
