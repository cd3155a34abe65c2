import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isShareOver_Query } from '@/__generated__/isShareOver_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { isNotFound } from '@/core/graphql/isNotFound'

/** Asks whether a share has ended, so that nobody sees the person through it. Rejects if there is no answer. */
export const isShareOver = (environment: Environment, sessionId: string): Promise<boolean> =>
  fetchData<isShareOver_Query>(
    environment,
    graphql`
      query isShareOver_Query($sessionId: ID!) {
        locationSharingSession(id: $sessionId) {
          isStopped
        }
      }
    `,
    { sessionId },
  ).then(
    ({ locationSharingSession }) => locationSharingSession?.isStopped ?? true,
    // It may have been deleted with its meetup.
    (failure) => isNotFound(failure) || Promise.reject(failure),
  )
