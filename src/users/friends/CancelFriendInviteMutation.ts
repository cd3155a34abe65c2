import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { CancelFriendInviteMutation as Mutation } from '@/__generated__/CancelFriendInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const CancelFriendInviteMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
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
      variables: { input, impersonateAppId: input.impersonateAppId },
      mustSucceed: true,
    }),
}
