import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RemoveAdminRoleMutation as Mutation } from '@/__generated__/RemoveAdminRoleMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const RemoveAdminRoleMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation RemoveAdminRoleMutation($input: RemoveAdminRoleInput!, $clubId: ID!) {
          removeAdminRole(input: $input) {
            user {
              id
              clubRoles(clubId: $clubId) {
                id
                name
              }
              clubRank(clubId: $clubId)
            }
          }
        }
      `,
      variables: { input, clubId: input.clubId },
      rejectWith: 'error',
    }),
}
