import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { readNotices } from './readNotices'
import type { SignInNotices } from './SignInNotices'

/** Says why a sign-in page has sent somebody back without a session, if the query of the address has the reason. */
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
