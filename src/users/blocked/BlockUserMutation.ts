import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { BlockUserMutation as Mutation } from '@/__generated__/BlockUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { fetchRelation } from '../friends/fetchRelation'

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
    const isDone = async () => (await fetchRelation(environment, input.userId)).isBlocked
    return verifyOnFailure(environment, answer, isDone)
  },
}
