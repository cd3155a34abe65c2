import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LeaveClubMutation as Mutation } from '@/__generated__/LeaveClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const LeaveClubMutation = {
  commit: (environment: Environment, clubId: string) =>
    mutate<Mutation>(environment, {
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
    }),
}
