import type { StoredSession } from '../session/storedSession'
import { AUTHORIZATION_HEADER, CSRF_HEADER } from './headers'

/** What some sign-ins store when the session has no CSRF token. */
const NO_CSRF_TOKEN = '\0'

export const SCHEME = 'Bearer '

/** Adds a session's tokens to the headers of a request. */
export function setSessionHeaders(
  headers: Headers,
  { csrfToken, sessionToken }: Pick<StoredSession, 'csrfToken' | 'sessionToken'>,
): void {
  if (csrfToken && csrfToken !== NO_CSRF_TOKEN) headers.set(CSRF_HEADER, csrfToken)
  if (sessionToken) headers.set(AUTHORIZATION_HEADER, SCHEME + sessionToken)
}
