import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { PinMessageMutation as Mutation } from '@/__generated__/PinMessageMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const PinMessageMutation = {
  /** Rejects with the whole error, whose code says if too many messages are pinned already. */
  commit: (environment: Environment, channelId: string, messageId: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation PinMessageMutation($input: PinMessageInput!) {
          pinMessage(input: $input) {
            success
          }
        }
      `,
      variables: { input: { channelId, messageId } },
      rejectWith: 'error',
      mustSucceed: true,
    }),
}
