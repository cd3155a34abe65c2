import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { InviteGroupToClubMutation as Mutation } from '@/__generated__/InviteGroupToClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const InviteGroupToClubMutation = {
  /** Invites everybody in some text channels of other groups, with a message there. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation InviteGroupToClubMutation($input: InviteGroupToClubInput!) {
          inviteGroupToClub(input: $input) {
            chatv2MessageIds
          }
        }
      `,
      variables: { input },
    }),
}
