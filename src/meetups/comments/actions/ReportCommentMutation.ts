import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportCommentMutation as Mutation } from '@/__generated__/ReportCommentMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

interface Report {
  commentId: string
  reason: number
  customReportReason: string
}

export const ReportCommentMutation = {
  commit: (environment: Environment, { reason, ...input }: Report) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportCommentMutation($input: ReportCommentInput!) {
          reportComment(input: $input) {
            success
          }
        }
      `,
      variables: { input: { ...input, reasons: [reason] } },
    }),
}
