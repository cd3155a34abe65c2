import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportPostMutation as Mutation } from '@/__generated__/ReportPostMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ReportPostMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportPostMutation($input: ReportPostInput!) {
          reportPost(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
