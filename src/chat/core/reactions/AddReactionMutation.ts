import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { AddReactionMutation as Mutation } from '@/__generated__/AddReactionMutation.graphql'
import { mutate } from '@/core/graphql/mutate'
import type { ShowReaction } from './ShowReaction'

export const AddReactionMutation = {
  /** Reacts to a message, or likes a post. Rejects with the whole error. */
  commit: (environment: Environment, input: Mutation['variables']['input'], show?: ShowReaction) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation AddReactionMutation($input: AddReactionInput!) {
          addReaction(input: $input) {
            success
            count
          }
        }
      `,
      variables: { input },
      optimisticUpdater: (store) => show?.(store),
      updater: (store, response) => {
        const answer = response?.addReaction
        if (answer?.success) show?.(store, answer.count)
      },
      rejectWith: 'error',
      mustSucceed: true,
    }),
}
