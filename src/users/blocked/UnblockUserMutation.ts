import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnblockUserMutation as Mutation } from '@/__generated__/UnblockUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UnblockUserMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UnblockUserMutation($input: UnblockUserInput!) {
          unblockUser(input: $input) {
            user {
              id
              isBlocked
              isMyFriend
            }
            me {
              ...BlockedUserList_me
            }
          }
        }
      `,
      variables: { input },
    }),
}
