import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RemoveFriendMutation as Mutation } from '@/__generated__/RemoveFriendMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const RemoveFriendMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation RemoveFriendMutation($input: RemoveFriendInput!) {
          removeFriend(input: $input) {
            me {
              ...useFriendsList_me
            }
            user {
              isMyFriend
              id
            }
            success
          }
        }
      `,
      variables: { input },
      mustSucceed: true,
    }),
}
