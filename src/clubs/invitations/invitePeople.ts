import type { Environment } from 'relay-runtime'
import { InviteToClubMutation } from '../membership/InviteToClubMutation'

/** Invites people to a group, with a request for each. Rejects only if nobody could be invited. */
export async function invitePeople(environment: Environment, clubId: string, userIds: readonly string[]) {
  const results = await Promise.allSettled(
    userIds.map((userId) => InviteToClubMutation.commit(environment, clubId, userId)),
  )
  const failures = results.filter((result) => result.status === 'rejected')
  if (failures.length === results.length) throw failures[0]?.reason
}
