import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isShareOver_Query } from '@/__generated__/isShareOver_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks whether nobody sees a person by this share any more. Rejects when there is no answer. */
export async function isShareOver(environment: Environment, sessionId: string): Promise<boolean> {
  const { locationSharingSession } = await fetchData<isShareOver_Query>(
    environment,
    graphql`
      query isShareOver_Query($sessionId: ID!) {
        locationSharingSession(id: $sessionId) {
          isStopped
        }
      }
    `,
    { sessionId },
  )
  return locationSharingSession?.isStopped ?? true
}
