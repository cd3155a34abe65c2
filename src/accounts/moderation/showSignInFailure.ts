import { HttpError } from '@/core/http/HttpError'
import type { SignInNotices } from './SignInNotices'
import { parseBannedResponse, parseSuspendedResponse } from './violationResponses'

/** What the phone's own sign-in says when the person has closed it; iOS knows that by a number. */
const GIVEN_UP = /canceled|error 1001/i

/** The backend says in words why it refuses a sign-in. Whatever else it sends tells people nothing. */
const readRefusal = (failure: unknown): string => {
  const body = failure instanceof HttpError ? failure.response.data : ''
  return typeof body === 'string' ? body.toLowerCase() : ''
}

/** Tells why a sign-in has failed, unless the person has given it up themselves. */
export function showSignInFailure(failure: unknown, notices: SignInNotices): void {
  const refusal = readRefusal(failure)
  if (refusal.includes('banned')) {
    const { reasons, hasAppealed } = parseBannedResponse(refusal)
    notices.showPermanentBanDialog(reasons, !hasAppealed)
  } else if (refusal.includes('suspended')) {
    const { expiresAtMs, reasons, hasAppealed } = parseSuspendedResponse(refusal)
    notices.showSuspensionDialog(expiresAtMs, reasons, !hasAppealed)
  } else if (refusal.includes('access is currently limited')) {
    notices.showGeneralAuthErrorDialog(true)
  } else if (!GIVEN_UP.test(Object(failure).errorMessage)) {
    notices.showGeneralAuthErrorDialog()
  }
}
