import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { ReportRouteMutation as Mutation } from '@/__generated__/ReportRouteMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const ReportRouteMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation ReportRouteMutation($input: ReportRouteInput!) {
          reportRoute(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    }),
}
