import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { MarkNuxShownMutation as Mutation } from '@/__generated__/MarkNuxShownMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

/** The person has been through the set-up, and won't see it again. */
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
