import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveClubMutation as Mutation } from '@/__generated__/LeaveClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import { verifyOnFailure } from '@/core/graphql/verifyOnFailure'
import { isClubMember } from './isClubMember'

export const LeaveClubMutation = {
  commit(environment: Environment, clubId: string) {
    const answer = mutate<Mutation>(environment, {
      mutation: graphql`
        mutation LeaveClubMutation($input: LeaveClubInput!) {
          leaveClub(input: $input) {
            club {
              id
              amIBanned
              amIMember
            }
          }
        }
      `,
      variables: { input: { clubId } },
    })
    return verifyOnFailure(environment, answer, async () => !(await isClubMember(environment, clubId)))
  },
}
