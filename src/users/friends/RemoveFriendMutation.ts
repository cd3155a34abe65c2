import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RemoveFriendMutation as Mutation } from '@/__generated__/RemoveFriendMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { fetchRelation } from './fetchRelation'

export const RemoveFriendMutation = {
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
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
    })
    const isDone = async () => !(await fetchRelation(environment, input.userId)).isMyFriend
    return verifyOnFailure(environment, answer, isDone)
  },
}
