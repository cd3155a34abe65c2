import { graphql } from 'react-relay'
import type {
  UpdateClubDiscordSettingsMutation as Mutation,
  UpdateClubDiscordSettingsInput,
} from '@/__generated__/UpdateClubDiscordSettingsMutation.graphql'
import type { SettingConfig } from '@/core/graphql/SettingSaver'

/** Saves what a group posts to its Discord server, and where. */
export const UpdateClubDiscordSettingsMutation = {
  configure: ({ clubId, ...settings }: UpdateClubDiscordSettingsInput): SettingConfig<Mutation> => ({
    mutation: graphql`
      mutation UpdateClubDiscordSettingsMutation($input: UpdateClubDiscordSettingsInput!) @raw_response_type {
        updateClubDiscordSettings(input: $input) {
          club {
            id
            clubDiscordSettings {
              disableNewMeetupMessages
              disableNewsFeedMessages
              disableCreateDiscordEvents
              disableUpcomingMeetupMessages
              discordChannelId
            }
          }
        }
      }
    `,
    variables: { input: { clubId, ...settings } },
    optimisticResponse: {
      updateClubDiscordSettings: { club: { id: clubId, clubDiscordSettings: settings } },
    },
  }),
}
