import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UpdateInteractionHistoryMutation as Mutation } from '@/__generated__/UpdateInteractionHistoryMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UpdateInteractionHistoryMutation = {
  commit: (environment: Environment, interactionHistoryUpdate: Record<string, number>) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UpdateInteractionHistoryMutation($input: UpdateInteractionHistoryInput!) {
          updateInteractionHistory(input: $input) {
            me {
              interactionHistory
              id
            }
          }
        }
      `,
      variables: { input: { interactionHistoryUpdate } },
      disableMutationInvalidation: true,
    }),
}
