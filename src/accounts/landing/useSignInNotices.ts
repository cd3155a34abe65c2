import { useEffect, useState } from 'react'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import { withoutKeys } from '@/core/url/withoutKeys'
import { readNotices } from '../moderation/readNotices'
import type { SignInNotices } from '../moderation/SignInNotices'
import { useAuthProvider } from '../session/AuthContext'

const { isPermanentBan, isSuspended, statementOfReason, hasAppealed } = QueryKeys.root

/** The notices over the landing page: first the one from its address, then those about refused sign-ins. */
export function useSignInNotices() {
  const { location, navigate } = useRouter()
  const { authErrorCode, setAuthErrorCode, extractAuthErrorCodeIfNeeded } = useAuthProvider()
  const [fromAddress] = useState(() => readNotices(location.search))
  const [ban, setBan] = useState(fromAddress.ban)
  const [suspension, setSuspension] = useState(fromAddress.suspension)
  const [authError, setAuthError] = useState({ isOpen: false, isNotAllowed: false })

  useEffect(() => extractAuthErrorCodeIfNeeded(window.location.href), [extractAuthErrorCodeIfNeeded])

  const notices: SignInNotices = {
    showPermanentBanDialog: (reasons, allowAppeal) => setBan({ isOpen: true, reasons, allowAppeal }),
    showSuspensionDialog: (suspensionExpirationInMs, reasons, allowAppeal) =>
      setSuspension({ isOpen: true, suspensionExpirationInMs, reasons, allowAppeal }),
    showGeneralAuthErrorDialog: (isNotAllowed = false) => setAuthError({ isOpen: true, isNotAllowed }),
  }

  /** Takes the notice out of the address, or it would show again after a reload. */
  const forget = (key: string) =>
    navigate(`/${withoutKeys(location.search, key, statementOfReason, hasAppealed)}`, { replace: true })
  // Keeps the notice's text, which can still be seen during the closing animation.
  const close = <Notice extends { isOpen: boolean }>(notice: Notice) => ({ ...notice, isOpen: false })

  const hideBanDialogAndClearQueryParams = () => {
    setBan(close)
    forget(isPermanentBan)
  }
  const hideSuspensionDialogAndClearQueryParams = () => {
    setSuspension(close)
    forget(isSuspended)
  }
  const hideGeneralAuthErrorDialog = () => {
    setAuthError(close)
    setAuthErrorCode('')
  }

  return {
    notices,
    ban: { ...ban, close: hideBanDialogAndClearQueryParams },
    suspension: { ...suspension, close: hideSuspensionDialogAndClearQueryParams },
    authError: {
      ...authError,
      isOpen: authError.isOpen || authErrorCode !== '',
      close: hideGeneralAuthErrorDialog,
    },
  }
}
