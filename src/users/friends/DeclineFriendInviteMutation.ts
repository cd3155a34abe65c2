import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeclineFriendInviteMutation as Mutation } from '@/__generated__/DeclineFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { fetchRelation } from './fetchRelation'

export const DeclineFriendInviteMutation = {
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeclineFriendInviteMutation($input: DeclineFriendInviteInput!) {
          declineFriendInvite(input: $input) {
            notification {
              id
              type
              metadata
            }
            user {
              isMyFriend
              hasPendingFriendInviteFromMe
              hasFriendRequestedMe
              id
            }
          }
        }
      `,
      variables: { input },
    })
    const isDone = async () => !(await fetchRelation(environment, input.senderId)).hasFriendRequestedMe
    return verifyOnFailure(environment, answer, isDone)
  },
}
