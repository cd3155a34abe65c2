import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { DeletePostMutation as Mutation } from '@/__generated__/DeletePostMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const DeletePostMutation = {
  commit: async (environment: Environment, input: Mutation['variables']['input']) => {
    const payload = await mutate<Mutation>(environment, {
      mutation: graphql`
        mutation DeletePostMutation($input: DeletePostInput!) {
          deletePost(input: $input) {
            success
          }
        }
      `,
      variables: { input },
    })
    if (!payload?.success) throw new Error('The post was not deleted')
    return payload
  },
}
