import { setErrorReportUser } from '../reporting/errorReports'
import { storedSession } from '../session/storedSession'
import { isSignIn } from './ApiEndpoints'
import type { HttpError } from './HttpError'
import { AUTHORIZATION_HEADER } from './headers'
import { SCHEME, setSessionHeaders } from './setSessionHeaders'

/** The tokens are read for every request, so a sign-in or sign-out applies from the next request on. */
export const addSessionTokens = async ({ headers }: Request): Promise<void> =>
  setSessionHeaders(headers, await storedSession.read())

/** The session token that a request was sent with. A sign-in belongs to no session, even if it carries a token. */
const getSessionToken = ({ url, headers }: Request): string | undefined =>
  isSignIn(url) ? undefined : headers.get(AUTHORIZATION_HEADER)?.slice(SCHEME.length)

/**
 * Whether a refused request belongs to the present session, or to one that has just lost its tokens. A late refusal of
 * an earlier session says nothing about the present one.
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
