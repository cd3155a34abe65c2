import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AcceptObrinthHatchRequestMutation as Mutation } from '@/__generated__/AcceptObrinthHatchRequestMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const AcceptObrinthHatchRequestMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AcceptObrinthHatchRequestMutation($input: AcceptObrinthHatchRequestInput!) {
          acceptObrinthHatchRequest(input: $input) {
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
