import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RemoveChatModeratorRoleMutation as Mutation } from '@/__generated__/RemoveChatModeratorRoleMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const RemoveChatModeratorRoleMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation RemoveChatModeratorRoleMutation($input: RemoveChatModeratorRoleInput!, $clubId: ID!) {
          removeChatModeratorRole(input: $input) {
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
