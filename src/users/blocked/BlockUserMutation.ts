import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { BlockUserMutation as Mutation } from '@/__generated__/BlockUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const BlockUserMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation BlockUserMutation($input: BlockUserInput!) {
          blockUser(input: $input) {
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
