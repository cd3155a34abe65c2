import { ApiEndpoints } from '../http/ApiEndpoints'
import { readAnswer } from '../http/readAnswer'
import { setSessionHeaders } from '../http/setSessionHeaders'
import type { StoredSession } from '../session/storedSession'
import { TimeMs } from '../time/TimeMs'
import { GraphQLFailure } from './GraphQLFailure'

const LIMIT_MS = 10 * TimeMs.SECOND

export type SessionTokens = Pick<StoredSession, 'csrfToken' | 'sessionToken'>

/**
 * Sends an operation for a session that need not be the stored one, unlike the app's HTTP client and Relay. Resolves to
 * null if the backend refuses the session. Rejects with a `GraphQLFailure` if the backend answered without doing it.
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
  const body = Object(await readAnswer(response))
  if (response.status === 401 || response.status === 403) return null
  if (response.ok && body.data && !body.errors) return body.data
  throw new GraphQLFailure('An operation of another session', { status: response.status, source: body })
}
