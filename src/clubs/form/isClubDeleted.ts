import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isClubDeleted_Query } from '@/__generated__/isClubDeleted_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks the backend. Without an answer, the group counts as still there. */
export const isClubDeleted = (environment: Environment, clubId: string): Promise<boolean> =>
  fetchData<isClubDeleted_Query>(
    environment,
    graphql`
      query isClubDeleted_Query($clubId: ID!) {
        club(id: $clubId) {
          id
        }
      }
    `,
    { clubId },
  ).then(
    ({ club }) => !club,
    () => false,
  )
