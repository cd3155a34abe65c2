import { gameVisit } from '@/core/host/gameVisit'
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

/**
 * Stores the session from an address if it belongs to whoever is signed in. Any other session is only offered, unless a
 * sign-in `isAwaited`: anybody could write such a link, and then see what the person does in that account. A session
 * that the backend refuses changes nothing, because people follow old links. If the browser stores nothing, the session
 * is accepted as it is: the app can't know whether a sign-in was awaited, and the session ends with the page.
 *
 * When a game opens the app, its player's session is stored without a check. Even if the backend is slow or refuses it,
 * nobody may see the messages of the person who played before.
 */
export async function adoptSession(tokens: Tokens, isAwaited = false): Promise<OfferedSession | undefined> {
  if (hasHost() && !gameVisit.isOngoing()) return void (await storedSession.save(...tokens))
  const present = await storedSession.read()
  const hasSession = Boolean(present.sessionToken)
  if (hasSession || (!isAwaited && canLeaveMarks())) {
    const owners = Promise.all([
      findOwner({ csrfToken: tokens[0], sessionToken: tokens[1] }),
      hasSession && !isAwaited ? findOwner(present) : null,
    ])
    const [owner, me] = await Promise.race([owners, timeout(LIMIT_MS, 'session')]).catch(() => [null])
    if (!owner) return
    if (!isAwaited && me?.id !== owner.id)
      return { tokens, accountName: getOwnerName(owner), isSignedIn: Boolean(me) }
  }
  await storedSession.save(...tokens)
}
