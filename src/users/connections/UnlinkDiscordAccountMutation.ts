import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { UnlinkDiscordAccountMutation as Mutation } from '@/__generated__/UnlinkDiscordAccountMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UnlinkDiscordAccountMutation = {
  commit: (environment: Environment) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UnlinkDiscordAccountMutation {
          unlinkDiscordAccount {
            me {
              discordUser {
                discordId
              }
              id
            }
          }
        }
      `,
      variables: {},
    }),
}
