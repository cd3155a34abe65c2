import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnblockUserMutation as Mutation } from '@/__generated__/UnblockUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { fetchRelation } from '../friends/fetchRelation'

export const UnblockUserMutation = {
  commit(environment: Environment, input: Mutation['variables']['input']) {
    const answer = mutate<Mutation>(environment, {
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
    })
    const isDone = async () => !(await fetchRelation(environment, input.userId)).isBlocked
    return verifyOnFailure(environment, answer, isDone)
  },
}
