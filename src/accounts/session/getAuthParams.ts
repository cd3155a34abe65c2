import type { SearchParam } from '@/core/analytics/UtmSourceContext'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { storedSession } from '@/core/session/storedSession'

/** `readTokens` ignores an address without a CSRF token, so "-" stands for "none". */
const STATE = btoa('{"CsrfToken":"-"}\n')

/** The session as query parameters. Another page of the product reads them like those of a sign-in page. */
export async function getAuthParams(): Promise<SearchParam[]> {
  const { sessionToken, loginMethod } = await storedSession.read()
  if (!sessionToken || !loginMethod) return []
  return [
    [QueryKeys.root.sessionToken, sessionToken],
    [QueryKeys.root.loginProvider, loginMethod],
    [QueryKeys.root.state, STATE],
  ]
}
