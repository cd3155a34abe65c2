import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type {
  UnlinkDiscordGuildMutation as Mutation,
  UnlinkDiscordGuildInput,
} from '@/__generated__/UnlinkDiscordGuildMutation.graphql'
import { mutate } from '@/core/graphql/mutate'

export const UnlinkDiscordGuildMutation = {
  commit: (environment: Environment, input: UnlinkDiscordGuildInput) =>
    mutate<Mutation>(environment, {
      mutation: graphql`
        mutation UnlinkDiscordGuildMutation($input: UnlinkDiscordGuildInput!) {
          unlinkDiscordGuild(input: $input) {
            club {
              clubDiscordSettings {
                discordGuildId
              }
              id
            }
          }
        }
      `,
      variables: { input },
    }),
}
