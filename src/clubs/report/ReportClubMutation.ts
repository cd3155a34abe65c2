import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportClubMutation as Mutation } from '@/__generated__/ReportClubMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ReportClubMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportClubMutation($input: ReportClubInput!) {
          reportClub(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
