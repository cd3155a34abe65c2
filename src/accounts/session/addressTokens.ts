import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { logError } from '@/core/reporting/logError'
import { withoutKeys } from '@/core/url/withoutKeys'

const KEYS = QueryKeys.root

/** In the order of the arguments of `storedSession.save`. */
export type Tokens = [csrfToken: string, sessionToken: string, loginMethod: string]

/** The state is JSON in base64. It may hold the token, so the original error must not be logged. */
function readCsrfToken(state: string): string {
  try {
    return String(JSON.parse(atob(state)).CsrfToken ?? '')
  } catch {
    const failure = new Error('The state is not readable')
    logError('decodingState', 'extractTokensFromSearch', 'AuthProvider', failure)
    return ''
  }
}

/** The tokens that a sign-in page has put into a query. Each is an empty string if it is missing or can't be read. */
export function readTokenParts(search: string): Tokens {
  const query = new URLSearchParams(search)
  // Tokens contain no spaces. A space is a "+" that was not encoded in the address.
  const read = (key: string) => (query.get(key) ?? '').replaceAll(' ', '+')
  const sessionToken = read(KEYS.sessionToken)
  const state = read(KEYS.state)
  return [sessionToken && state && readCsrfToken(state), sessionToken, read(KEYS.loginProvider)]
}

/** The tokens that a sign-in page has put into a query; null unless both are there. */
export function readTokens(search: string): Tokens | null {
  const tokens = readTokenParts(search)
  return tokens[0] ? tokens : null
}

export const withoutTokens = (search: string): string =>
  withoutKeys(search, KEYS.sessionToken, KEYS.state, KEYS.loginProvider, KEYS.signInId)

/** The query without anything from a sign-in page, whether that is a session or the reason why there is none. */
export const withoutSignInAnswer = (search: string): string =>
  withoutKeys(
    withoutTokens(search),
    KEYS.isPermanentBan,
    KEYS.isSuspended,
    KEYS.statementOfReason,
    KEYS.hasAppealed,
    KEYS.errorCode,
  )
