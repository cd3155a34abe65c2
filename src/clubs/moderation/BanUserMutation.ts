import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { BanUserMutation as Mutation } from '@/__generated__/BanUserMutation.graphql'
import { appendNode, deleteEdge } from '@/core/graphql/connectionNodes'
import { mutate } from '@/core/graphql/mutate'
import { getBannedMembersListId, getMembersListId } from '../members/memberListIds'

export const BanUserMutation = {
  /** Removes somebody from a club for good. Rejects with the whole error, whose code says why. */
  async commit(environment: Environment, { clubId, userId }: { clubId: string; userId: string }) {
    await mutate<Mutation>(environment, {
      mutation: graphql`
        mutation BanUserMutation($input: BanUserInput!, $clubId: ID!) {
          banUser(input: $input) {
            user {
              id
              isMember(clubId: $clubId)
              clubRoles(clubId: $clubId) {
                id
                name
              }
              clubRank(clubId: $clubId)
              ...BannedClubMembers_user
            }
            success
          }
        }
      `,
      variables: { input: { clubId, userId, reason: 'No reason specified.' }, clubId },
      rejectWith: 'error',
      mustSucceed: true,
    })
    deleteEdge(environment, getMembersListId(clubId), userId)
    appendNode(environment, getBannedMembersListId(clubId), userId, 'UserEdge')
  },
}
