import { Preferences } from '@capacitor/preferences'
import { setErrorReportUser } from '@/core/reporting/errorReports'
import { isSignIn } from './ApiEndpoints'
import type { HttpError } from './HttpError'
import { AUTHORIZATION_HEADER, CSRF_HEADER } from './headers'

const CSRF_TOKEN = 'csrfToken'
const SESSION_TOKEN = 'sessionToken'

/** What some sign-ins store when the session has no CSRF token. */
const NO_CSRF_TOKEN = '\0'

const readToken = async (key: string) => (await Preferences.get({ key })).value ?? ''

const toAuthorization = (sessionToken: string) => `Bearer ${sessionToken}`

/** The tokens are read for every request, so a sign-in or sign-out holds from the next request on. */
export async function addSessionTokens({ headers }: Request): Promise<void> {
  const csrfToken = await readToken(CSRF_TOKEN)
  const sessionToken = await readToken(SESSION_TOKEN)
  if (csrfToken && csrfToken !== NO_CSRF_TOKEN) headers.set(CSRF_HEADER, csrfToken)
  if (sessionToken) headers.set(AUTHORIZATION_HEADER, toAuthorization(sessionToken))
}

/**
 * Whether a refused request spoke for the present session, or for the one that has just lost its tokens. A
 * sign-in speaks for none, even if it is sent during one, and a late refusal of an earlier session says nothing
 * about its successor.
 */
export async function concernsSession({ url, headers }: Request): Promise<boolean> {
  if (isSignIn(url)) return false
  const authorization = headers.get(AUTHORIZATION_HEADER)
  const sessionToken = await readToken(SESSION_TOKEN)
  return authorization !== null && (!sessionToken || authorization === toAuthorization(sessionToken))
}

export async function forgetRefusedSession({ response }: HttpError, request: Request): Promise<void> {
  if (response.status !== 401 || !(await concernsSession(request))) return
  for (const key of [CSRF_TOKEN, SESSION_TOKEN]) {
    // Earlier versions of the app left copies under the bare names.
    localStorage.removeItem(key)
    await Preferences.remove({ key })
  }
  setErrorReportUser(null)
}
