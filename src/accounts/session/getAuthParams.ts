import type { SearchParam } from '@/core/analytics/UtmSourceContext'
import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { storedSession } from '@/core/session/storedSession'

/** Addresses have to bring a CSRF token. This one says that there is none. */
const STATE = btoa('{"CsrfToken":"-"}\n')

/** The session as an address hands it to another page of the product, which reads it like a sign-in's return. */
export async function getAuthParams(): Promise<SearchParam[]> {
  const { sessionToken, loginMethod } = await storedSession.read()
  if (!sessionToken || !loginMethod) return []
  return [
    [QueryKeys.root.sessionToken, sessionToken],
    [QueryKeys.root.loginProvider, loginMethod],
    [QueryKeys.root.state, STATE],
  ]
}
