import { ApiEndpoints } from '../http/ApiEndpoints'
import { setSessionHeaders } from '../http/setSessionHeaders'
import type { StoredSession } from '../session/storedSession'
import { TimeMs } from '../time/TimeMs'

const LIMIT_MS = 10 * TimeMs.SECOND

export type SessionTokens = Pick<StoredSession, 'csrfToken' | 'sessionToken'>

/**
 * Sends an operation in the name of a session that need not be the stored one, which the app's HTTP client and Relay send.
 * Null when the backend refuses the session.
 */
export async function sendInSession<Data>(
  session: SessionTokens,
  query: string,
  variables: object = {},
): Promise<Data | null> {
  const headers = new Headers({ 'Content-Type': 'application/json' })
  setSessionHeaders(headers, session)
  const response = await fetch(ApiEndpoints.get('graphql'), {
    method: 'POST',
    headers,
    body: JSON.stringify({ query, variables }),
    signal: AbortSignal.timeout(LIMIT_MS),
  })
  if (response.status === 401 || response.status === 403) return null
  return (await response.json()).data
}
