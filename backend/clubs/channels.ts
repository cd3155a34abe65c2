import { randomUUID } from 'node:crypto'
import { partition } from 'es-toolkit'
import { putInOrder } from '../../src/clubs/channels/manage/putInOrder'
import { validateChannelName } from '../../src/clubs/channels/validateChannelName'
import { GraphQLErrorCode } from '../../src/core/graphql/GraphQLErrorCode'
import { PushJsonAction } from '../../src/core/realtime/PushJsonAction'
import { requireUser } from '../accounts/requireUser'
import { getMyChannel } from '../chat/getMyChannel'
import { topicsOfChannel } from '../chat/topicsOfChannel'
import { forgetMentions } from '../chat/unread'
import { Refusal } from '../graphql/Refusal'
import type { Fields } from '../graphql/resolveFields'
import { toConnection } from '../graphql/toConnection'
import { isInappropriate } from '../isInappropriate'
import type { Context } from '../subject'
import { type Club, createTextChannel, getClubPermissions, topicOfClub } from './Club'
import { canLookInto, getClubOfMember, getManagedClub } from './findClub'
import { publishClubChange } from './publishClubChange'

const ONLY_MANAGERS = 'Only those who manage the channels can do that'

function refuseBadName(name: string): void {
  if (!validateChannelName(name).isValid) {
    throw new Refusal('A channel has a name of 3 to 30 letters, numbers and emoji', {
      code: GraphQLErrorCode.INVALID_GROUP_NAME,
    })
  }
  if (isInappropriate(name.replaceAll(/[-_]/g, ' '))) {
    throw new Refusal('The name is refused', { code: GraphQLErrorCode.INAPPROPRIATE_CONTENT_NAME })
  }
}

function getClubOfManagedChannel(context: Context, channelId: string): Club {
  const known = context.data.clubs.find(({ channels }) => channels.some(({ id }) => id === channelId))
  if (!known) throw new Refusal('There is no such channel')
  return getManagedClub(context, known.id, 'MANAGE_CHANNELS', ONLY_MANAGERS)
}

export const channelFields: Fields = {
  Query: {
    clubChannels: (_source, { clubId }, context) => getClubOfMember(context, clubId).channels,
  },
  Mutation: {
    createChannel(_source, { input }, context) {
      const club = getClubOfMember(context, input.clubId)
      const isManager = getClubPermissions(club, requireUser(context).id).includes('MANAGE_CHANNELS')
      if (club.disableChannelCreation && !isManager) throw new Refusal(ONLY_MANAGERS)
      const { name, type } = input
      if (type !== 'text') throw new Refusal('There are only text channels')
      refuseBadName(name)
      const channel = createTextChannel(club, randomUUID(), name)
      club.channels.push(channel)
      publishClubChange(context.data, club)
      return { channel, club }
    },
    deleteChannel(_source, { input }, context) {
      const { chat, realtime } = context.data
      const club = getClubOfManagedChannel(context, input.channelId)
      if (chat.byPerson.get(requireUser(context).id).hasLegalHold) {
        throw new Refusal('Your messages have to be kept', { code: GraphQLErrorCode.USER_HAS_LEGAL_HOLD })
      }
      const removed = { clubId: club.id, channelId: input.channelId }
      const [kept, deleted] = partition(club.channels, ({ id }) => id !== input.channelId)
      club.channels = kept
      forgetMentions(context.data, deleted, club.memberIds)
      realtime.publish(topicOfClub(club), PushJsonAction.MODERATION_CLUB_CHANNEL_REMOVED, removed)
      publishClubChange(context.data, club)
      return { club, deletedChannelId: input.channelId }
    },
    updateChannel(_source, { input }, context) {
      const { channelId, newName, isSlowModeEnabled, isReadOnly } = input
      const club = getClubOfManagedChannel(context, channelId)
      const channel = club.channels.find(({ id }) => id === channelId)!
      if (newName !== channel.name) refuseBadName(newName)
      Object.assign(channel, { name: newName, isSlowModeEnabled, isReadOnly })
      const { topicId } = topicsOfChannel(channelId)
      context.data.realtime.publish(topicId, PushJsonAction.REFRESH_CHANNEL, { channelId })
      publishClubChange(context.data, club)
      return { channel }
    },
    reportChannel: (_source, { input }, context) => ({
      success: Boolean(getMyChannel(context, input.channelId).club),
    }),
    orderClubChannels(_source, { input }, context) {
      const club = getManagedClub(context, input.clubId, 'MANAGE_CHANNELS', ONLY_MANAGERS)
      club.channels = putInOrder(club.channels, input.partialChannelIds, ({ id }) => id)
      publishClubChange(context.data, club)
      return { success: true }
    },
  },
  Club: {
    channelSearch: (club: Club, { name }, { caller }) =>
      canLookInto(club, caller)
        ? club.channels.filter((channel) => channel.name.toLowerCase().includes(name.toLowerCase()))
        : [],
    channels(club: Club, { first, after }, { caller }) {
      const visible = canLookInto(club, caller) ? club.channels : []
      return toConnection(visible, { first: first ?? visible.length, after })
    },
  },
}
