import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnbanUserMutation as Mutation } from '@/__generated__/UnbanUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { getBannedMembersListId } from '../members/memberListIds'

export const UnbanUserMutation = {
  /** Lets somebody join a club again, which they then have to do themselves. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UnbanUserMutation($input: UnbanUserInput!, $connections: [ID!]!) {
          unbanUser(input: $input) {
            user {
              id @deleteEdge(connections: $connections)
            }
            success
          }
        }
      `,
      variables: { input, connections: [getBannedMembersListId(input.clubId)] },
      mustSucceed: true,
    }),
}
