import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeclineFriendInviteMutation as Mutation } from '@/__generated__/DeclineFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeclineFriendInviteMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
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
    }),
}
