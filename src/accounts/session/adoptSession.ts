import { storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import type { Tokens } from './addressTokens'
import { findOwner } from './findOwner'

const LIMIT_MS = 5 * TimeMs.SECOND

/** A session of somebody else than who is signed in. It waits until they say that they want to be that person. */
export interface OfferedSession {
  tokens: Tokens
  accountName: string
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
      findOwner({ csrfToken: tokens[0], sessionToken: tokens[1] }),
      isAwaited ? null : findOwner(present),
    ])
    const [owner, me] = await Promise.race([owners, timeout(LIMIT_MS, 'session')]).catch(() => [null])
    if (!owner) return
    if (me && me.id !== owner.id) {
      return { tokens, accountName: owner.displayName || owner.username || owner.id }
    }
  }
  await storedSession.save(...tokens)
}
