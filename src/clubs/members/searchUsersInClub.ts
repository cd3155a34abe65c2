import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { searchUsersInClub_Query } from '@/__generated__/searchUsersInClub_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Members whose names contain the text, also those that no list has loaded. Rejects when the request fails. */
export async function searchUsersInClub(
  environment: Environment,
  clubId: string,
  search: string,
  signal?: AbortSignal,
) {
  const { club } = await fetchData<searchUsersInClub_Query>(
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
    { signal },
  )
  if (!club) throw new Error(`There is no club "${clubId}" to search`)
  return club.memberSearch
}
