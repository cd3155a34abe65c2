import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CreateFriendInviteMutation as Mutation } from '@/__generated__/CreateFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CreateFriendInviteMutation = {
  /** Fails with the whole error: its code says whether people may read the message. */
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
