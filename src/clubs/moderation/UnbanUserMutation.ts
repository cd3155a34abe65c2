import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnbanUserMutation as Mutation } from '@/__generated__/UnbanUserMutation.graphql'
import { deleteEdge } from '@/core/graphql/connectionNodes'
import { mutate } from '@/core/graphql/mutate'
import { getBannedMembersListId } from '../members/memberListIds'

export const UnbanUserMutation = {
  /** Lets somebody join a club again, which they then have to do themselves. */
  async commit(environment: Environment, input: Mutation['variables']['input']) {
    await mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UnbanUserMutation($input: UnbanUserInput!) {
          unbanUser(input: $input) {
            user {
              id
            }
            success
          }
        }
      `,
      variables: { input },
      rejectWith: 'error',
      mustSucceed: true,
    })
    deleteEdge(environment, getBannedMembersListId(input.clubId), input.userId)
  },
}
