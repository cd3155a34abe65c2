import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { LinkDiscordAccountMutation as Mutation } from '@/__generated__/LinkDiscordAccountMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const LinkDiscordAccountMutation = {
  /** Rejects with the whole error. */
  commit: (environment: Environment, input: Mutation['variables']['input']) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation LinkDiscordAccountMutation($input: LinkDiscordAccountInput!) {
          linkDiscordAccount(input: $input) {
            success
          }
        }
      `,
      variables: { input },
      mustSucceed: true,
      rejectWith: 'error',
    }),
}
