import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { MarkNuxShownMutation as Mutation } from '@/__generated__/MarkNuxShownMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** Saves that the person has been through the set-up, so that they don't see it again. */
export const MarkNuxShownMutation = {
  commit: (environment: Environment) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation MarkNuxShownMutation {
          markNuxShown {
            me {
              shouldShowNux
              id
            }
          }
        }
      `,
      variables: {},
    }),
}
