import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportUserMutation as Mutation } from '@/__generated__/ReportUserMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ReportUserMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportUserMutation($input: ReportUserInput!) {
          reportUser(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
