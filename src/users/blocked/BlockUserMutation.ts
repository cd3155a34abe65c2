import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { BlockUserMutation as Mutation } from '@/__generated__/BlockUserMutation.graphql'
import { confirmAnswer } from '@/core/graphql/confirmAnswer'
import { mutate } from '@/core/graphql/mutate'
import { hasBlockedUser } from './hasBlockedUser'

export const BlockUserMutation = {
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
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
    })
    return confirmAnswer(environment, answer, () => hasBlockedUser(environment, input.userId))
  },
}
