import { ApiEndpoints } from '@/core/http/ApiEndpoints'
import { setSessionHeaders } from '@/core/http/setSessionHeaders'
import { storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import type { Tokens } from './addressTokens'

const LIMIT_MS = 5 * TimeMs.SECOND

/** A session of somebody else than who is signed in. It waits until they say that they want to be that person. */
export interface OfferedSession {
  tokens: Tokens
  accountName: string
}

interface Owner {
  id: string
  displayName: string | null
  username: string | null
}

/**
 * Whose session it is; null when the backend refuses it. Uses `fetch` directly: the app's HTTP client sends the stored
 * session, and Relay is not set up yet.
 */
async function findOwner(csrfToken: string, sessionToken: string): Promise<Owner | null> {
  const headers = new Headers({ 'Content-Type': 'application/json' })
  setSessionHeaders(headers, { csrfToken, sessionToken })
  const query = 'query adoptSession_Query { me { id displayName username } }'
  const body = JSON.stringify({ query, variables: {} })
  const response = await fetch(ApiEndpoints.get('graphql'), { method: 'POST', headers, body })
  if (response.status === 401 || response.status === 403) return null
  return (await response.json()).data.me
}

/**
 * Stores the session that an address has brought. It replaces a stored session only if the backend accepts it, because
 * people follow old links. One of another person only replaces it when `isAwaited`: anybody can write such a link.
 */
export async function adoptSession(tokens: Tokens, isAwaited = false): Promise<OfferedSession | undefined> {
  // Reading fails where the browser blocks storage for the page.
  const present = await storedSession.read().catch(() => null)
  if (present?.sessionToken) {
    const owners = Promise.all([
      findOwner(tokens[0], tokens[1]),
      isAwaited ? null : findOwner(present.csrfToken, present.sessionToken),
    ])
    const [owner, me] = await Promise.race([owners, timeout(LIMIT_MS, 'session')]).catch(() => [null])
    if (!owner) return
    if (me && me.id !== owner.id) {
      return { tokens, accountName: owner.displayName || owner.username || owner.id }
    }
  }
  await storedSession.save(...tokens)
}
