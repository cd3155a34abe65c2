import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isClubDeleted_Query } from '@/__generated__/isClubDeleted_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks the backend. Rejects when there is no answer. */
export async function isClubDeleted(environment: Environment, clubId: string): Promise<boolean> {
  const { club } = await fetchData<isClubDeleted_Query>(
    environment,
    graphql`
      query isClubDeleted_Query($clubId: ID!) {
        club(id: $clubId) {
          id
        }
      }
    `,
    { clubId },
  )
  return !club
}
