import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { checkSession_Query } from '@/__generated__/checkSession_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { retryOnce } from '@/core/graphql/retryOnce'

const ask = (environment: Environment) =>
  fetchData<checkSession_Query>(
    environment,
    graphql`
      query checkSession_Query @raw_response_type {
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
    // An earlier request may be lost. When the network has just returned, nobody should wait until it times out.
    { asksAgain: true },
  )

/**
 * Asks the backend who the user is, bypassing the response cache. `me` is null without a valid session. A single
 * failure of the backend keeps nobody out.
 */
export const checkSession = (environment: Environment) => retryOnce(() => ask(environment))
