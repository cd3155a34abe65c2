import { loadWithRetry } from '@/core/loading/loadWithRetry'
import { getPublicPath } from '@/core/navigation/routes/publicPaths'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { readTokens, withoutTokens } from './addressTokens'
import type { OfferedSession } from './adoptSession'
import { signInMark } from './signInMark'

let offeredSession: OfferedSession | undefined

/** The session from the page's address, if it belongs to an account other than the present one. */
export const getOfferedSession = () => offeredSession

/**
 * Adopts the session that a sign-in page has put into the page's address. The tokens leave the address before this
 * returns, so neither the router nor analytics see them. The app is drawn once the promise resolves, so the first
 * session check already sends them.
 */
export async function takeTokensFromAddress(): Promise<void> {
  const { pathname, search } = window.location
  // That page passes the tokens to the one that has opened it.
  if (!isWebOrEmbedded || pathname === getPublicPath('signedIn')) return
  const comesFromSignIn = signInMark.take(search)
  const tokens = readTokens(search)
  if (tokens || comesFromSignIn) {
    window.history.replaceState(window.history.state, '', pathname + withoutTokens(search))
  }
  if (!tokens) return
  const { adoptSession } = await loadWithRetry(() => import('./adoptSession'))
  offeredSession = await adoptSession(tokens, comesFromSignIn)
}
