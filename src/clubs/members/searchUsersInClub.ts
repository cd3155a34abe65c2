import { fetchQuery, graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { searchUsersInClub_Query } from '@/__generated__/searchUsersInClub_Query.graphql'

/** The members whose names have the text in them, also those whom no list has loaded. Rejects without an answer. */
export async function searchUsersInClub(environment: Environment, clubId: string, search: string) {
  const data = await fetchQuery<searchUsersInClub_Query>(
    environment,
    graphql`
      query searchUsersInClub_Query($clubId: ID!, $search: String!) {
        club(id: $clubId) {
          memberSearch(username: $search, displayName: $search) {
            id
            username
            displayName
            avatarUrl
            isBlocked
            amIBlocked
          }
        }
      }
    `,
    { clubId, search },
    { networkCacheConfig: { force: true } },
  ).toPromise()
  if (!data?.club) throw new Error(`There is no club "${clubId}" to search`)
  return data.club.memberSearch
}
