import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AcceptFriendInviteMutation as Mutation } from '@/__generated__/AcceptFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { isUserFriend } from './isUserFriend'

export const AcceptFriendInviteMutation = {
  /** Rejects with the whole error, because its code says whether the message can be shown to the person. */
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AcceptFriendInviteMutation($input: AcceptFriendInviteInput!) {
          acceptFriendInvite(input: $input) {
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
      rejectWith: 'error',
    })
    return verifyOnFailure(environment, answer, () => isUserFriend(environment, input.senderId))
  },
}
