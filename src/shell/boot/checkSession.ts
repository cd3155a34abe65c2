import { retry } from 'es-toolkit'
import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { checkSession_Query } from '@/__generated__/checkSession_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { GraphQLFailure } from '@/core/graphql/GraphQLFailure'
import { getFailureKind } from '@/core/graphql/getFailureKind'
import { TimeMs } from '@/core/time/TimeMs'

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
  )

/** There was an answer, though a bad one. The next may be better, while a lost network takes longer to come back. */
const hasStumbled = (failure: unknown) =>
  failure instanceof GraphQLFailure &&
  Boolean(failure.status || failure.source) &&
  getFailureKind(failure) === 'outOfReach'

/**
 * Asks the backend who the user is, past the response cache. `me` is null without a valid session. A single stumble keeps
 * nobody out.
 */
export const checkSession = (environment: Environment) =>
  retry(() => ask(environment), { retries: 1, delay: TimeMs.SECOND, shouldRetry: hasStumbled })
