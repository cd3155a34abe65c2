import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AssignRolesToUserMutation as Mutation } from '@/__generated__/AssignRolesToUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const AssignRolesToUserMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AssignRolesToUserMutation($input: AssignRolesToUserInput!, $clubId: ID!) {
          assignRolesToUser(input: $input) {
            user {
              id
              clubRoles(clubId: $clubId) {
                id
                name
              }
              clubRank(clubId: $clubId)
            }
            success
          }
        }
      `,
      variables: { input, clubId: input.clubId },
      rejectWith: 'error',
      mustSucceed: true,
    }),
}
