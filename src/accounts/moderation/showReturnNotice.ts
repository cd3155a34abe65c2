import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { readNotices } from './readNotices'
import type { SignInNotices } from './SignInNotices'

/** Tells why a sign-in page has sent somebody back without a session, if the query of the address says so. */
export function showReturnNotice(search: string, notices: SignInNotices): void {
  const { ban, suspension } = readNotices(search)
  if (ban.isOpen) {
    notices.showPermanentBanDialog(ban.reasons, ban.allowAppeal)
  } else if (suspension.isOpen) {
    const { suspensionExpirationInMs, reasons, allowAppeal } = suspension
    notices.showSuspensionDialog(suspensionExpirationInMs, reasons, allowAppeal)
  } else if (new URLSearchParams(search).get(QueryKeys.root.errorCode) === 'unauthorized') {
    notices.showGeneralAuthErrorDialog()
  }
}
