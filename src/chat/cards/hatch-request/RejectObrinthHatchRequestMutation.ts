import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RejectObrinthHatchRequestMutation as Mutation } from '@/__generated__/RejectObrinthHatchRequestMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const RejectObrinthHatchRequestMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation RejectObrinthHatchRequestMutation($input: RejectObrinthHatchRequestInput!) {
          rejectObrinthHatchRequest(input: $input) {
            obrinthHatchRequest {
              id
              status
            }
          }
        }
      `,
      variables: { input },
    }),
}
