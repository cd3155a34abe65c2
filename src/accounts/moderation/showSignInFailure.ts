import { HttpError } from '@/core/http/HttpError'
import type { SignInNotices } from './SignInNotices'
import { parseBannedResponse, parseSuspendedResponse } from './violationResponses'

/** The phone's sign-in plugin fails with one of these when the person cancels it. 1001 is the error code on iOS. */
const GIVEN_UP = /canceled|error 1001/i

/** On Android, the text is only in `message`. */
const hasGivenUp = (failure: unknown): boolean => {
  const { errorMessage, message } = Object(failure)
  return GIVEN_UP.test(errorMessage ?? message)
}

/** The backend explains a refusal in plain text. Other bodies, such as JSON, don't say anything about the person. */
const readRefusal = (failure: unknown): string => {
  const body = failure instanceof HttpError ? failure.response.data : ''
  return typeof body === 'string' ? body.toLowerCase() : ''
}

/** Shows why a sign-in has failed, unless the person has cancelled it. */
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
  } else if (!hasGivenUp(failure)) {
    notices.showGeneralAuthErrorDialog()
  }
}
