import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeletePostMutation as Mutation } from '@/__generated__/DeletePostMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeletePostMutation = {
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeletePostMutation($input: DeletePostInput!) {
          deletePost(input: $input) {
            success
          }
        }
      `,
      variables: { input },
      mustSucceed: true,
    }),
}
