import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportEventMutation as Mutation } from '@/__generated__/ReportEventMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ReportEventMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportEventMutation($input: ReportEventInput!) {
          reportEvent(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
