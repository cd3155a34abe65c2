import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RemoveFriendMutation as Mutation } from '@/__generated__/RemoveFriendMutation.graphql'
import type { RemoveFriendMutation_Query } from '@/__generated__/RemoveFriendMutation_Query.graphql'
import { confirmAnswer } from '@/core/graphql/confirmAnswer'
import { fetchData } from '@/core/graphql/fetchData'
import { mutate } from '@/core/graphql/mutate'

async function hasFriendshipEnded(environment: Environment, userId: string): Promise<boolean> {
  const { userById } = await fetchData<RemoveFriendMutation_Query>(
    environment,
    graphql`
      query RemoveFriendMutation_Query($userId: ID!) {
        me {
          ...useFriendsList_me
        }
        userById(id: $userId) {
          isMyFriend
        }
      }
    `,
    { userId },
  )
  return userById?.isMyFriend === false
}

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
    return confirmAnswer(environment, answer, () => hasFriendshipEnded(environment, input.userId))
  },
}
