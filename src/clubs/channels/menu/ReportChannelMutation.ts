import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportChannelMutation as Mutation } from '@/__generated__/ReportChannelMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ReportChannelMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportChannelMutation($input: ReportChannelInput!) {
          reportChannel(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
