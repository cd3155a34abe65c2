import { requireUser } from '../accounts/requireUser'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import type { Context } from '../subject'
import type { Club, DiscordSettings } from './Club'
import { canLookInto, getClub } from './findClub'
import { publishClubChange } from './publishClubChange'

/** The chat server that clubs are connected to. */
const GUILD = {
  id: 'riverside',
  name: 'Riverside',
  channels: [
    { id: 'raids', name: 'raids', type: 0 },
    { id: 'voice', name: 'Voice', type: 2 },
    { id: 'news', name: 'news', type: 5 },
  ],
}

export const createDiscordSettings = (): DiscordSettings => ({
  discordChannelId: 'raids',
  disableNewMeetupMessages: false,
  disableNewsFeedMessages: true,
  disableCreateDiscordEvents: false,
  disableUpcomingMeetupMessages: false,
})

function getConnectedClub(context: Context, clubId: string): Club {
  const club = getClub(context, clubId)
  if (club.creatorId !== requireUser(context).id) throw new Refusal('Only its owner changes the connection')
  return club
}

export const discordFields: Fields = {
  Mutation: {
    updateClubDiscordSettings(_source, { input: { clubId, ...settings } }, context) {
      const club = getConnectedClub(context, clubId)
      if (!club.discord) throw new Refusal('The group is connected to no chat server')
      if (settings.discordChannelId && !GUILD.channels.some(({ id }) => id === settings.discordChannelId))
        throw new Refusal('The chat server has no such channel')
      club.discord = settings
      publishClubChange(context.data, club)
      return { club }
    },
    unlinkDiscordGuild(_source, { input }, context) {
      const club = getConnectedClub(context, input.clubId)
      club.discord = null
      publishClubChange(context.data, club)
      return { club }
    },
  },
  Club: {
    clubDiscordSettings: (club: Club, _args, { caller }) =>
      club.discord && canLookInto(club, caller)
        ? { ...club.discord, discordGuildId: GUILD.id, discordGuild: GUILD }
        : null,
  },
}
