import type { Environment, GraphQLTaggedNode } from 'relay-runtime'
import type { ClubCard_Query } from '@/__generated__/ClubCard_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'
import { logError } from '@/core/reporting/logError'

/**
 * The first invitation to the club that the person has not answered yet. `query` loads all of them. Null if that fails.
 */
export async function findPendingClubInvite(
  environment: Environment,
  query: GraphQLTaggedNode,
  clubId: string,
) {
  try {
    const { incomingPendingClubInvites } = await fetchData<ClubCard_Query>(environment, query, {})
    return incomingPendingClubInvites.find((invite) => invite.clubId === clubId)
  } catch (error) {
    logError('PENDING_CLUB_INVITES_QUERY', 'getPendingClubInvites', 'ClubCard', error)
    return null
  }
}
