import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateFriendInviteMutation as Mutation } from '@/__generated__/CreateFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CreateFriendInviteMutation = {
  /** Rejects with the whole error, because its code says whether the message can be shown to the person. */
  commit: (environment: Environment, input: { userId: string }) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation CreateFriendInviteMutation($input: CreateFriendInviteInput!) {
          createFriendInvite(input: $input) {
            user {
              isMyFriend
              hasPendingFriendInviteFromMe
              id
            }
            success
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
    }),
}
