import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { EditMessageMutation as Mutation } from '@/__generated__/EditMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const EditMessageMutation = {
  /** Changes the text of one's own message. Rejects with the whole error. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation EditMessageMutation($input: EditMessageInput!) {
          editMessage(input: $input) {
            success
          }
        }
      `,
      variables: { input },
      mustSucceed: true,
      rejectWith: 'error',
    }),
}
