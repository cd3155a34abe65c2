import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportChatv2MessageMutation as Mutation } from '@/__generated__/ReportChatv2MessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ReportChatv2MessageMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportChatv2MessageMutation($input: ReportChatv2MessageInput!) {
          reportChatv2Message(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
