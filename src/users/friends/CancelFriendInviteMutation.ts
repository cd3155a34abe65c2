import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CancelFriendInviteMutation as Mutation } from '@/__generated__/CancelFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { fetchRelation } from './fetchRelation'

export const CancelFriendInviteMutation = {
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const { recipientId, impersonateAppId } = input
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CancelFriendInviteMutation($input: CancelFriendInviteInput!, $impersonateAppId: Boolean) {
          cancelFriendInvite(input: $input) {
            user {
              isMyFriend
              hasPendingFriendInviteFromMe(impersonateAppId: $impersonateAppId)
              id
            }
            success
          }
        }
      `,
      variables: { input, impersonateAppId },
      mustSucceed: true,
    })
    const isDone = async () =>
      !(await fetchRelation(environment, recipientId, impersonateAppId)).hasPendingFriendInviteFromMe
    return verifyOnFailure(environment, answer, isDone)
  },
}
