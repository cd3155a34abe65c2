import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { searchUsersInClub_Query } from '@/__generated__/searchUsersInClub_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { withoutAtSign } from '@/core/text/withoutAtSign'

/** Finds members whose names contain the text, even if no list has loaded them. They come without their rank. */
export const SEARCH_QUERY = graphql`
  query searchUsersInClub_Query($clubId: ID!, $search: String!) {
    club(id: $clubId) {
      id
      creator {
        id
      }
      memberSearch(username: $search, displayName: $search) {
        id
        username
        displayName
        avatarUrl
        isBlocked
        amIBlocked
        clubRoles(clubId: $clubId) {
          id
          name
        }
        badges {
          badgeType
          alias
        }
      }
    }
  }
`

/** Searches once, for a screen that keeps the results. Rejects if the request fails. */
export async function searchUsersInClub(
  environment: Environment,
  clubId: string,
  search: string,
  signal?: AbortSignal,
) {
  const variables = { clubId, search: withoutAtSign(search) }
  const { club } = await fetchData<searchUsersInClub_Query>(environment, SEARCH_QUERY, variables, { signal })
  if (!club) throw new Error(`There is no club "${clubId}" to search`)
  return club.memberSearch.map((member) => ({ ...member, isCreator: member.id === club.creator?.id }))
}
