import { createGraphQLEnvironment } from '@/core/graphql/createGraphQLEnvironment'
import type { SessionTokens } from '@/core/graphql/sendInSession'
import { logError } from '@/core/reporting/logError'
import { storedSession } from '@/core/session/storedSession'
import { TimeMs } from '@/core/time/TimeMs'
import { timeout } from '@/core/time/timeout'
import { findOwner } from './findOwner'

const LIMIT_MS = 5 * TimeMs.SECOND

/** Ends the live location that the former person may be sharing from this device, unless they have signed in again. */
async function takeLeave(present: SessionTokens, next: SessionTokens): Promise<void> {
  const [me, owner] = await Promise.all([findOwner(present), findOwner(next)])
  if (!me || me.id === owner?.id) return
  const { prepareAccountSwitch } = await import('./sessionEnds')
  await prepareAccountSwitch(createGraphQLEnvironment('graphql'))
}

/**
 * Stores the session of somebody who has signed in through another window, while the present page stays open. Other
 * tabs with the app notice this and reload. The login method stays as it was: the sign-in window doesn't pass it on.
 */
export async function storeSignIn(csrfToken: string, sessionToken: string): Promise<void> {
  const present = await storedSession.read()
  if (present.sessionToken) {
    await Promise.race([
      takeLeave(present, { csrfToken, sessionToken }),
      timeout(LIMIT_MS, 'the former session'),
    ]).catch((error) => logError('takeLeave', 'storeSignIn', 'storeSignIn', error))
  }
  await storedSession.save(csrfToken, sessionToken, present.loginMethod)
}
