import { hasHost } from '@/core/host/hostBridge'
import { storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import type { Tokens } from './addressTokens'
import { findOwner, getOwnerName } from './findOwner'
import { canLeaveMarks } from './signInMark'

const LIMIT_MS = 5 * TimeMs.SECOND

/** A session of somebody other than the person who is here. It is only used once they agree. */
export interface OfferedSession {
  tokens: Tokens
  accountName: string
  /** Somebody is signed in, so this would be a change of accounts. */
  isSignedIn: boolean
}

/** Whether the game has opened this page itself. A link that a player taps inside the game has a page before it. */
const isOpenedByGame = () => hasHost() && window.history.length === 1

/**
 * Stores the session from an address if it belongs to whoever is signed in. Any other session is only offered, unless a
 * sign-in `isAwaited` or the game signs its player in: anybody could write such a link, and then see what the person
 * does in that account. A session that the backend refuses changes nothing, because people follow old links. If the
 * browser stores nothing, the session is accepted as it is: the app can't know whether a sign-in was awaited, and the
 * session ends with the page.
 */
export async function adoptSession(tokens: Tokens, isAwaited = false): Promise<OfferedSession | undefined> {
  // Reading fails where the browser blocks storage for the page.
  const present = await storedSession.read().catch(() => null)
  const hasSession = Boolean(present?.sessionToken)
  if (hasSession || !(isAwaited || hasHost() || !canLeaveMarks())) {
    const owners = Promise.all([
      findOwner({ csrfToken: tokens[0], sessionToken: tokens[1] }),
      hasSession && !isAwaited ? findOwner(present!) : null,
    ])
    const [owner, me] = await Promise.race([owners, timeout(LIMIT_MS, 'session')]).catch(() => [null])
    if (!owner) return
    const isExpected = isAwaited || isOpenedByGame() || (me ? me.id === owner.id : hasHost())
    if (!isExpected) return { tokens, accountName: getOwnerName(owner), isSignedIn: Boolean(me) }
  }
  await storedSession.save(...tokens)
}
