import type { ViolationReason } from '@/core/tables/violations'
import { PermanentBanDialog } from './PermanentBanDialog'
import { SuspensionDialog } from './SuspensionDialog'

export interface Violations {
  isBanned: boolean
  isSuspended: boolean
  suspensionExpirationInMs: number
  reasons: ViolationReason[]
}

interface Props {
  violations: Violations
  close: () => void
}

export default function AccountViolationNotices({ violations, close }: Props) {
  const { isBanned, isSuspended, suspensionExpirationInMs, reasons } = violations
  return (
    <>
      <PermanentBanDialog isOpen={isBanned} close={close} reasons={reasons} allowAppeal />
      <SuspensionDialog
        isOpen={isSuspended}
        close={close}
        suspensionExpirationInMs={suspensionExpirationInMs}
        reasons={reasons}
        allowAppeal
      />
    </>
  )
}
