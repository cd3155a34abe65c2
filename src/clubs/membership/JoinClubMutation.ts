import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { JoinClubMutation as Mutation } from '@/__generated__/JoinClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const JoinClubMutation = {
  /** Rejects with a message that can be shown to the person. */
  commit: (environment: Environment, input: { clubId: string }) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation JoinClubMutation($input: JoinClubInput!) {
          joinClub(input: $input) {
            me {
              id
              ...ClubListForLayoutV2_me
            }
            club {
              id
              amIMember
              myPermissions
              ...ClubCard_club
            }
          }
        }
      `,
      variables: { input },
      rejectWith: 'displayMessage',
    }),
}
