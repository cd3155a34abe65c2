import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AcceptClubInviteMutation as Mutation } from '@/__generated__/AcceptClubInviteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { isClubMember } from './isClubMember'

export const AcceptClubInviteMutation = {
  /** Rejects with a message that can be shown to the person, or with the whole error, for its code. */
  commit: (
    environment: Environment,
    input: Mutation['variables']['input'],
    rejectWith: 'displayMessage' | 'error' = 'displayMessage',
  ) => {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AcceptClubInviteMutation($input: AcceptClubInviteInput!) {
          acceptClubInvite(input: $input) {
            club {
              id
              amIMember
              ...ClubCard_club
            }
            notification {
              id
              metadata
              type
            }
          }
        }
      `,
      variables: { input },
      rejectWith,
    })
    return verifyOnFailure(environment, answer, () => isClubMember(environment, input.clubId))
  },
}
