import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnpinMessageMutation as Mutation } from '@/__generated__/UnpinMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UnpinMessageMutation = {
  commit: (environment: Environment, channelId: string, messageId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UnpinMessageMutation($input: UnpinMessageInput!) {
          unpinMessage(input: $input) {
            success
          }
        }
      `,
      variables: { input: { channelId, messageId } },
      rejectWith: 'error',
      mustSucceed: true,
    }),
}
