import { ApiEndpoints } from '@/core/http/ApiEndpoints'
import { setSessionHeaders } from '@/core/http/sessionTokens'
import { storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import type { Tokens } from './addressTokens'

const LIMIT_MS = 5 * TimeMs.SECOND

/** Uses `fetch` directly: the app's HTTP client sends the stored session, and Relay is not set up yet. */
async function isGood([csrfToken, sessionToken]: Tokens): Promise<boolean> {
  const headers = new Headers({ 'Content-Type': 'application/json' })
  setSessionHeaders(headers, { csrfToken, sessionToken })
  const body = JSON.stringify({ query: 'query adoptSession_Query { me { id } }', variables: {} })
  const response = await fetch(ApiEndpoints.get('graphql'), { method: 'POST', headers, body })
  return Boolean((await response.json()).data?.me)
}

/**
 * Stores the session that an address has brought. It replaces a stored session only if the backend accepts it, because
 * people follow old links.
 */
export async function adoptSession(tokens: Tokens): Promise<void> {
  // Reading fails where the browser blocks storage for the page.
  const present = await storedSession.read().catch(() => null)
  if (present?.sessionToken) {
    const isAccepted = await Promise.race([isGood(tokens), timeout(LIMIT_MS, 'session')]).catch(() => false)
    if (!isAccepted) return
  }
  await storedSession.save(...tokens)
}
