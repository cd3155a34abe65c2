import { fetchQuery, graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { checkSession_Query } from '@/__generated__/checkSession_Query.graphql'

/** Asks the backend who the user is, past the response cache. `me` is null without a valid session. */
export const checkSession = (environment: Environment): Promise<checkSession_Query['response']> =>
  fetchQuery<checkSession_Query>(
    environment,
    graphql`
      query checkSession_Query {
        me {
          id
          email
          username
          displayName
          hasSetOrvendaId
          shouldShowNux
          isSuperAdmin
          ageGroup
          featureFlags
          hasAcknowledgedReset
          resetData {
            displayName {
              isAbuse
              isValid
            }
          }
        }
      }
    `,
    {},
    { networkCacheConfig: { force: true } },
  )
    .toPromise()
    .then((data) => {
      if (!data) throw new Error('The session check was not answered')
      return data
    })
