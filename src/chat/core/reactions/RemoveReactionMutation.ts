import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { RemoveReactionMutation as Mutation } from '@/__generated__/RemoveReactionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import type { ShowReaction } from './ShowReaction'

export const RemoveReactionMutation = {
  /** Takes a reaction back. Rejects with the whole error. */
  commit: (environment: Environment, input: Mutation['variables']['input'], show?: ShowReaction) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation RemoveReactionMutation($input: RemoveReactionInput!) {
          removeReaction(input: $input) {
            success
            count
          }
        }
      `,
      variables: { input },
      optimisticUpdater: (store) => show?.(store),
      updater: (store, response) => {
        const answer = response?.removeReaction
        if (answer?.success) show?.(store, answer.count)
      },
      rejectWith: 'error',
      mustSucceed: true,
    }),
}
