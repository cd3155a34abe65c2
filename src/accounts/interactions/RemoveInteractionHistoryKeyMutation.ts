import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RemoveInteractionHistoryKeyMutation as Mutation } from '@/__generated__/RemoveInteractionHistoryKeyMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const RemoveInteractionHistoryKeyMutation = {
  /** Makes the backend forget that the person has seen or answered something, so that it is shown again. */
  commit: (environment: Environment, userId: string, key: string) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation RemoveInteractionHistoryKeyMutation($input: RemoveInteractionHistoryKeyInput!) {
          removeInteractionHistoryKey(input: $input) {
            user {
              id
              interactionHistory
            }
          }
        }
      `,
      variables: { input: { userId, key } },
    }),
}
