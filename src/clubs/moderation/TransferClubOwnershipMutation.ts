import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { TransferClubOwnershipMutation as Mutation } from '@/__generated__/TransferClubOwnershipMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const TransferClubOwnershipMutation = {
  /** The former owner can do less afterwards, so the response includes their permissions. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation TransferClubOwnershipMutation($input: TransferClubOwnershipInput!, $clubId: ID!) {
          transferClubOwnership(input: $input) {
            club {
              id
              creator {
                id
                ...ClubMembersConnectionLoader_members @arguments(clubId: $clubId)
              }
              badgeGrants
              myPermissions
            }
          }
        }
      `,
      variables: { input, clubId: input.clubId },
      rejectWith: 'error',
    }),
}
