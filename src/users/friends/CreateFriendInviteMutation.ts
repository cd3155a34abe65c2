import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateFriendInviteMutation as Mutation } from '@/__generated__/CreateFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { fetchRelation } from './fetchRelation'

export const CreateFriendInviteMutation = {
  /** Rejects with the whole error, because its code says whether the message can be shown to the person. */
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const { userId, impersonateAppId } = input
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateFriendInviteMutation($input: CreateFriendInviteInput!, $impersonateAppId: Boolean) {
          createFriendInvite(input: $input) {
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
      rejectWith: 'error',
    })
    const isDone = async () =>
      (await fetchRelation(environment, userId, impersonateAppId)).hasPendingFriendInviteFromMe
    return verifyOnFailure(environment, answer, isDone)
  },
}
