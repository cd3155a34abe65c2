import { messageIdFromTime } from '../../src/chat/core/message/messageId'
import { matchesSearch } from '../../src/core/text/matchesSearch'
import { findUser } from '../accounts/accounts'
import type { Person } from '../accounts/people'
import { requireUser } from '../accounts/requireUser'
import { ByPerson } from '../ByPerson'
import type { Club } from '../clubs/Club'
import { Refusal } from '../graphql/Refusal'
import { toConnection } from '../graphql/toConnection'
import { pictureUrl } from '../images/images'
import { findObject } from '../map/objects/findObjects'
import type { Subject } from '../subject'
import type { BackendData } from '../subjects'
import { matchesName } from '../users/game-profiles/hunters'
import { createSnapshot } from './createSnapshot'
import { findMyChannel, getMyChannel } from './getMyChannel'
import { ADA_AWAY_MS } from './past/createAdaAndBruno'
import { createConversations } from './past/createConversations'
import { createReading } from './past/manyConversations'
import { publishConversation, publishUnread } from './publishConversation'
import { shareInto } from './shareInto'
import { topicsOfChannel } from './topicsOfChannel'
import {
  countAllUnread,
  countMentions,
  countUnread,
  countUnreadIn,
  getLastMessageTime,
  getListed,
  getTextChannels,
  setMentions,
} from './unread'

/** A conversation between people, or a text channel of a club. */
export interface Channel {
  id: string
  /** Empty for a conversation between two people, and for groups without a name. */
  name: string
  photoId: string | null
  /** Whoever began the conversation comes first. */
  memberIds: string[]
  /** A group stays one when only two people are left. */
  isGroup?: boolean
  /** The answers of members who weren't friends of the person who began it. Those who have accepted it are left out. */
  requests?: Record<string, 'pending' | 'declined'>
  /** Only a text channel has one. */
  club?: Club
  isReadOnly?: boolean
  /** Everybody can read it, like the chat of a place. */
  isOpenToAll?: boolean
  /** It belongs to the players of a raid. */
  isRaid?: boolean
  /** Everybody has to wait between two messages. */
  isSlowModeEnabled?: boolean
}

interface ChatOfPerson {
  /** They can't delete any message. */
  hasLegalHold: boolean
  mutedChannelIds: string[]
  /** Which messages of each text channel they want to be notified of. */
  channelLevels: Record<string, string>
  /** By text channel. */
  unreadMentions: Record<string, number>
  /** Conversations that they have put away. */
  hiddenChannelIds: string[]
  /**
   * The last message that they have read, by channel. By default, it is the last one from before the backend's start.
   */
  readUntil: Record<string, string>
  /** The channel that they are looking at. */
  presentInId: string | null
}

const getMembers = ({ accounts }: BackendData, { memberIds }: Channel, callerId = ''): Person[] =>
  memberIds.filter((id) => id !== callerId).flatMap((id) => findUser(accounts, id) ?? [])

/** The person whose name and face a conversation between two people has. Groups and text channels have their own. */
const findPartner = (data: BackendData, channel: Channel, caller: Person | null): Person | undefined =>
  !channel.club && !channel.isGroup ? getMembers(data, channel, caller?.id)[0] : undefined

interface Chats {
  byPerson: ByPerson<ChatOfPerson>
  /** The one with the latest message comes first. */
  channels: Channel[]
}

export const chat: Subject<Chats> = {
  createData: () => ({
    byPerson: new ByPerson<ChatOfPerson>(
      () => ({
        hasLegalHold: false,
        mutedChannelIds: [],
        channelLevels: {},
        unreadMentions: {},
        hiddenChannelIds: [],
        readUntil: {},
        presentInId: null,
      }),
      {
        ada: { readUntil: { 'ada-bruno': messageIdFromTime(Date.now() - ADA_AWAY_MS) } },
        mila: { readUntil: createReading('mila', Date.now()), mutedChannelIds: ['mila-3'] },
        quirin: { readUntil: createReading('quirin', Date.now()) },
      },
    ),
    channels: createConversations(),
  }),
  fields: {
    Mutation: {
      shareMapObject(_source, { input }, context) {
        const object = findObject(context.data.mapObjects, input.mapObjectId)
        if (!object) throw new Refusal('There is no such thing on the map')
        return shareInto(context, input.channelIds, {
          messageType: 'map-object-share',
          metadata: { mapObjectSnapshot: createSnapshot(object) },
        })
      },
      hideDMChannel(_source, { input }, context) {
        const me = requireUser(context)
        const channel = context.data.chat.channels.find(
          ({ id, memberIds }) => id === input.channelId && memberIds.includes(me.id),
        )
        if (!channel) throw new Refusal('You are not in this conversation')
        const mine = context.data.chat.byPerson.get(me.id)
        mine.hiddenChannelIds = [...new Set([...mine.hiddenChannelIds, channel.id])]
        // Putting a request away declines it.
        if (channel.requests?.[me.id]) channel.requests[me.id] = 'declined'
        publishConversation(context.data, channel, 'removed', [me.id])
        return { removedChannelId: channel.id, me }
      },
      updateUserTextChannelSetting(_source, { input }, context) {
        const channel = getMyChannel(context, input.channelId)
        const mine = context.data.chat.byPerson.get(requireUser(context).id)
        const others = mine.mutedChannelIds.filter((id) => id !== channel.id)
        mine.mutedChannelIds = input.isMuted ? [...others, channel.id] : others
        mine.channelLevels[channel.id] = input.notificationSetting
        return { channel }
      },
      updateChannelPresence(_source, { input }, context) {
        const { id } = getMyChannel(context, input.channelId)
        context.data.chat.byPerson.get(requireUser(context).id).presentInId = id
        return { success: true }
      },
      deleteChannelPresence(_source, _args, context) {
        context.data.chat.byPerson.get(requireUser(context).id).presentInId = null
        return { success: true }
      },
      readDirectMessage(_source, { input }, context) {
        const me = requireUser(context)
        // Somebody who has just left or declined it has nothing left to read.
        const channel = findMyChannel(context, input.channelId)
        const { chat, messages } = context.data
        if (channel) {
          chat.byPerson.get(me.id).readUntil[channel.id] = messages.get(channel.id).at(-1)?.messageId ?? '0'
          publishUnread(context.data, channel, { personIds: [me.id] })
        }
        return { success: true, ...countAllUnread(context.data, me) }
      },
      readMentions(_source, { input }, context) {
        const me = requireUser(context)
        // Somebody who has just been banned has nothing left to read.
        const id = findMyChannel(context, input.channelId)?.id ?? ''
        const { chat, messages } = context.data
        const { readUntil, unreadMentions } = chat.byPerson.get(me.id)
        if (id) readUntil[id] = messages.get(id).at(-1)?.messageId ?? '0'
        if (unreadMentions[id]) setMentions(context.data, me, id, 0)
        return { success: true, ...countAllUnread(context.data, me) }
      },
    },
    Query: {
      channel: (_source, { id }, context) => findMyChannel(context, id),
      dmChannelsByName(_source, { name }, context) {
        const me = requireUser(context)
        return getListed(context.data, me.id).filter(
          (channel) =>
            matchesSearch(name.trim(), [channel.name]) ||
            getMembers(context.data, channel, me.id).some((member) =>
              matchesName(context.data, member, me, name),
            ),
        )
      },
      unreadMentionsCount: (_source, _args, context) => countMentions(context.data, requireUser(context)),
      unreadDirectMessagesCount: (_source, _args, context) =>
        countUnread(context.data, requireUser(context).id),
      mostRecentMessageByChannel(_source, { input }, context) {
        const newest = getTextChannels(context.data, requireUser(context))
          .filter(({ id }) => input.channelIds.includes(id))
          .map(({ id }) => [id, context.data.messages.get(id).at(-1)?.messageId ?? '0'])
        return { mostRecentMessageMap: Object.fromEntries(newest) }
      },
    },
    User: {
      dmChannelsConnection: ({ id }: Person, page, { data, caller }) =>
        toConnection(caller?.id === id ? getListed(data, id) : [], page),
    },
    Channel: {
      name: (channel: Channel, _args, { data, caller }) =>
        channel.name || (findPartner(data, channel, caller)?.displayName ?? ''),
      members: (channel: Channel, _args, { data, caller }) => getMembers(data, channel, caller?.id),
      isReadOnly: ({ isReadOnly = false }: Channel) => isReadOnly,
      isSlowModeEnabled: ({ isSlowModeEnabled = false }: Channel) => isSlowModeEnabled,
      topicId: ({ id }: Channel) => topicsOfChannel(id).topicId,
      chatV2TopicId: ({ id }: Channel) => topicsOfChannel(id).chatV2TopicId,
      userSettings: ({ id }: Channel, _args, { data, caller }) =>
        caller && {
          channelId: id,
          notificationSetting: data.chat.byPerson.get(caller.id).channelLevels[id] ?? 'unset',
          isMuted: data.chat.byPerson.get(caller.id).mutedChannelIds.includes(id),
        },
      unreadMentionsCount: ({ id }: Channel, _args, { data, caller }) =>
        (caller && data.chat.byPerson.get(caller.id).unreadMentions[id]) ?? 0,
      unreadMessageCount: (channel: Channel, _args, { data, caller }) =>
        caller ? countUnreadIn(data, channel, caller.id) : 0,
      lastMessageSent: (channel: Channel, _args, { data }) => getLastMessageTime(data, channel),
      type({ club, isGroup }: Channel) {
        if (club) return 'text'
        return isGroup ? 'dm_group' : 'dm_one_one'
      },
      avatarUrl(channel: Channel, _args, context) {
        const photoId = channel.photoId ?? findPartner(context.data, channel, context.caller)?.portrait
        return photoId && pictureUrl(context, photoId)
      },
    },
  },
}
