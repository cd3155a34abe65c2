import { RouteSegment } from '@/core/navigation/routes/RouteSegment'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { readTokens, withoutTokens } from './addressTokens'
import { adoptSession } from './adoptSession'

/**
 * Adopts the session that a sign-in page has put into the page's address and takes its tokens out of it, which
 * happens before this returns. Nothing is drawn until they are stored: neither the router nor analytics see them, and
 * the first session check carries them.
 */
export async function takeTokensFromAddress(): Promise<void> {
  const { pathname, search } = window.location
  // The public pages take theirs themselves.
  if (!isWebOrEmbedded || pathname.startsWith(`/${RouteSegment.public}/`)) return
  const tokens = readTokens(search)
  if (!tokens) return
  window.history.replaceState(window.history.state, '', pathname + withoutTokens(search))
  await adoptSession(tokens)
}
