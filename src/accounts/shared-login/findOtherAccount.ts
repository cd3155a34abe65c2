import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AuthProvider_Query } from '@/__generated__/AuthProvider_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { logError } from '@/core/reporting/logError'
import type { SharedLoginToken } from './SharedLoginToken'
import { getSharedLoginToken, validateSharedLoginToken } from './sharedLogin'

/** The id of the signed-in person. */
const fetchMyId = async (environment: Environment): Promise<string | undefined> => {
  const { me } = await fetchData<AuthProvider_Query>(
    environment,
    graphql`
      query AuthProvider_Query {
        me {
          id
        }
      }
    `,
    {},
    { force: false },
  )
  return me?.id
}

/** The login that a game has left on the phone, if it belongs to an account other than the present one. */
export async function findOtherAccount(environment: Environment): Promise<SharedLoginToken | null> {
  const login = await getSharedLoginToken()
  if (!login) return null
  const { jolAccountId } = await validateSharedLoginToken(login)
  if (!jolAccountId) return null
  try {
    const myId = await fetchMyId(environment)
    return myId && myId !== jolAccountId ? login : null
  } catch (error) {
    logError('AUTH_PROVIDER_QUERY', 'handleDeepLinkFromGame', 'AuthProvider', error)
    return null
  }
}
