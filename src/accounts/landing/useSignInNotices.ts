import { useEffect, useEffectEvent, useState } from 'react'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { useRouter } from '@/core/navigation/useRouter'
import { withoutKeys } from '@/core/url/withoutKeys'
import { readNotices } from '../moderation/readNotices'
import type { SignInNotices } from '../moderation/SignInNotices'
import { useAuthProvider } from '../session/AuthContext'
import { signInMark } from '../session/signInMark'

const { isPermanentBan, isSuspended, statementOfReason, hasAppealed } = QueryKeys.root

const NOTHING = readNotices('')

/** The notices over the landing page: of the sign-in page that has led here, then of sign-ins that are refused. */
export function useSignInNotices() {
  const { location, navigate } = useRouter()
  const { authErrorCode, setAuthErrorCode, extractAuthErrorCodeIfNeeded } = useAuthProvider()
  const [ban, setBan] = useState(NOTHING.ban)
  const [suspension, setSuspension] = useState(NOTHING.suspension)
  const [authError, setAuthError] = useState({ isOpen: false, isNotAllowed: false })

  const showAnswer = useEffectEvent((answer: string) => {
    const notices = readNotices(answer)
    setBan(notices.ban)
    setSuspension(notices.suspension)
    extractAuthErrorCodeIfNeeded(answer)
  })
  useEffect(() => showAnswer(signInMark.takeAnswer()), [])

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
