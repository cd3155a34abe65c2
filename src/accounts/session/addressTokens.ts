import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { logError } from '@/core/reporting/logError'
import { withoutKeys } from '@/core/url/withoutKeys'

const KEYS = QueryKeys.root

/** In the order in which a session is saved. */
export type Tokens = [csrfToken: string, sessionToken: string, loginMethod: string]

/** The state is JSON in base64. A failure tells nothing of it, since it may hold the token. */
function readCsrfToken(state: string): string {
  try {
    return String(JSON.parse(atob(state)).CsrfToken ?? '')
  } catch {
    const failure = new Error('The state is not readable')
    logError('decodingState', 'extractTokensFromSearch', 'AuthProvider', failure)
    return ''
  }
}

/** The tokens that a sign-in page has put into a query; null unless both are there. */
export function readTokens(search: string): Tokens | null {
  const query = new URLSearchParams(search)
  // No token has blanks. Where one stands was a plus that nobody has encoded.
  const read = (key: string) => (query.get(key) ?? '').replaceAll(' ', '+')
  const sessionToken = read(KEYS.sessionToken)
  const state = read(KEYS.state)
  const csrfToken = sessionToken && state && readCsrfToken(state)
  return csrfToken ? [csrfToken, sessionToken, read(KEYS.loginProvider)] : null
}

export const withoutTokens = (search: string): string =>
  withoutKeys(search, KEYS.sessionToken, KEYS.state, KEYS.loginProvider)
