import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { IgnoreClubInviteMutation as Mutation } from '@/__generated__/IgnoreClubInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const IgnoreClubInviteMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation IgnoreClubInviteMutation($input: IgnoreClubInviteInput!) {
          ignoreClubInvite(input: $input) {
            notification {
              id
              metadata
              type
            }
          }
        }
      `,
      variables: { input },
    }),
}
