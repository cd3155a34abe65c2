import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { BanUserMutation as Mutation } from '@/__generated__/BanUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { getBannedMembersListId, getMembersListId } from '../members/memberListIds'

export const BanUserMutation = {
  /** Takes somebody out of a club for good. Rejects with the whole error, whose code says why. */
  commit: (environment: Environment, { clubId, userId }: { clubId: string; userId: string }) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation BanUserMutation($input: BanUserInput!, $clubId: ID!, $members: [ID!]!, $banned: [ID!]!) {
          banUser(input: $input) {
            user @appendNode(connections: $banned, edgeTypeName: "UserEdge") {
              id @deleteEdge(connections: $members)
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
      variables: {
        input: { clubId, userId, reason: 'No reason specified.' },
        clubId,
        members: [getMembersListId(clubId)],
        banned: [getBannedMembersListId(clubId)],
      },
      rejectWith: 'error',
      mustSucceed: true,
    }),
}
