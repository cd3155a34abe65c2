import { setErrorReportUser } from '../reporting/errorReports'
import { type StoredSession, storedSession } from '../session/storedSession'
import { isSignIn } from './ApiEndpoints'
import type { HttpError } from './HttpError'
import { AUTHORIZATION_HEADER, CSRF_HEADER } from './headers'

/** What some sign-ins store when the session has no CSRF token. */
const NO_CSRF_TOKEN = '\0'

const SCHEME = 'Bearer '

/** Lets a request speak for a session. */
export function setSessionHeaders(
  headers: Headers,
  { csrfToken, sessionToken }: Pick<StoredSession, 'csrfToken' | 'sessionToken'>,
): void {
  if (csrfToken && csrfToken !== NO_CSRF_TOKEN) headers.set(CSRF_HEADER, csrfToken)
  if (sessionToken) headers.set(AUTHORIZATION_HEADER, SCHEME + sessionToken)
}

/** The tokens are read for every request, so a sign-in or sign-out holds from the next request on. */
export const addSessionTokens = async ({ headers }: Request): Promise<void> =>
  setSessionHeaders(headers, await storedSession.read())

/** The session that a request spoke for. A sign-in speaks for none, even if it is sent during one. */
const getSessionToken = ({ url, headers }: Request): string | undefined =>
  isSignIn(url) ? undefined : headers.get(AUTHORIZATION_HEADER)?.slice(SCHEME.length)

/**
 * Whether a refused request spoke for the present session, or for the one that has just lost its tokens. A late
 * refusal of an earlier session says nothing about its successor.
 */
export async function concernsSession(request: Request): Promise<boolean> {
  const { sessionToken } = await storedSession.read()
  const refused = getSessionToken(request)
  return refused !== undefined && (!sessionToken || refused === sessionToken)
}

export async function forgetRefusedSession({ response }: HttpError, request: Request): Promise<void> {
  const refused = getSessionToken(request)
  if (response.status !== 401 || !refused) return
  if (await storedSession.removeTokens(refused)) setErrorReportUser(null)
}
