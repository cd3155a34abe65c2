import {
  flag,
  listOf,
  number,
  oneOf,
  optional,
  type Reader,
  record,
  text,
  textOrNone,
  time,
} from './jsonReaders'

/** What the backend tells the app in its own JSON actions, by the topic they are sent on. */
export const PushJsonAction = {
  // The signed-in person's topic.
  PERMANENT_BAN: 'permanent-ban',
  SUSPEND: 'suspend',
  WARN: 'warn',
  REFRESH_BLOCKED_USERES: 'refresh-blocked-users',
  /** Somebody has become a friend or no longer is one, or an invitation to be friends has changed. */
  FRIENDS_UPDATED: 'friends-updated',
  /** There is a new notification, or one has changed or gone. */
  NOTIFICATIONS_UPDATED: 'notifications-updated',
  /** The person has read all notifications, maybe on another device. */
  NOTIFICATIONS_READ: 'notifications-read',
  MRL_BEACON_UPDATE: 'mrl_beacon_update',
  /** Somebody no longer shares their live location: the person, or somebody whose location they could see. */
  LOCATION_SHARE_ENDED: 'location-share-ended',
  /** Somebody has written in one of the person's conversations, or they have read it on another device. */
  DM_UNREAD_COUNT: 'dm-unread-count',
  /** The person has fewer unread messages because a conversation is gone. */
  USER_DM_UNREAD_COUNT: 'user-dm-unread-count',
  /** A conversation was added to the person's list, removed from it or changed, or somebody wants to write to them. */
  CONVERSATION_UPDATED: 'conversation-updated',
  /** Somebody has mentioned the person in a text channel, or they have read it on another device. */
  MENTIONS_UPDATED: 'mentions-updated',

  // The topic of a club.
  /**
   * The club itself, its members, their roles or its channels have changed. On the signed-in person's topic: they have
   * joined another club.
   */
  CLUB_UPDATED: 'club-updated',
  BAN: 'ban',
  MODERATION_CLUB_CHANNEL_REMOVED: 'moderation-club-channel-removed',
  MODERATION_CLUB_EVENT_APPROVED: 'moderation-club-event-approved',
  MODERATION_CLUB_EVENT_REMOVED: 'moderation-club-event-removed',

  // The topic of a meetup.
  MEETUP_CHECK_IN: 'meetup-check-in',
  /** Somebody has joined, left, commented on or changed the meetup. */
  MEETUP_UPDATED: 'meetup-updated',

  // The topic of a channel.
  DELETE_MESSAGE: 'delete-message',
  EDIT_MESSAGE: 'edit-message',
  PIN_MESSAGE: 'pin-message',
  UNPIN_MESSAGE: 'unpin-message',
  MODERATION: 'moderation',
  REACTION: 'reaction',
  REFRESH_CHANNEL: 'refresh-channel',

  // The topic of a chat at a place.
  UPDATE_EPHEMERAL_CHAT_MEMBERS: 'update-ephemeral-chat-members',
} as const

export type PushJsonAction = (typeof PushJsonAction)[keyof typeof PushJsonAction]

const NOTHING = record({})
const CLUB_MEETUP = record({ clubId: text, eventId: text })

/**
 * The data of each action. A push that lacks some of it reaches no handler. This is reported, unless the data as a
 * whole is `optional`, since not every backend sends it in this form.
 */
const PUSH_DATA = {
  [PushJsonAction.PERMANENT_BAN]: record({ reasons: optional(listOf(text)) }),
  [PushJsonAction.SUSPEND]: record({ expirationMs: optional(number), reasons: optional(listOf(text)) }),
  [PushJsonAction.WARN]: NOTHING,
  /** The person themselves: somebody has blocked or unblocked them, or they have done so on another device. */
  [PushJsonAction.REFRESH_BLOCKED_USERES]: record({ blockedUserId: text }),
  /** The other person. */
  [PushJsonAction.FRIENDS_UPDATED]: record({ userId: text }),
  [PushJsonAction.NOTIFICATIONS_UPDATED]: NOTHING,
  [PushJsonAction.NOTIFICATIONS_READ]: NOTHING,
  [PushJsonAction.MRL_BEACON_UPDATE]: record({
    updateType: oneOf('created', 'deleted'),
    /** The map object of the gym where the flare is. */
    dropId: text,
    beaconId: text,
    /** Only for a new flare. */
    beaconData: optional(
      record({
        createdAt: time,
        expiresAt: time,
        userId: text,
        beaconCreator: record({ isMyFriend: (value) => value === true, avatarUrl: optional(text) }),
      }),
    ),
  }),
  [PushJsonAction.LOCATION_SHARE_ENDED]: record({ sessionId: text }),
  [PushJsonAction.DM_UNREAD_COUNT]: optional(
    record({
      channelId: text,
      /** Missing in an empty conversation. */
      lastMessageSent: optional(time),
      /** In this conversation. */
      unreadMessageCount: number,
      /** In all of them. */
      unreadDirectMessagesCount: number,
      /** Whether somebody has written. Otherwise the person has read something, or a message was deleted. */
      hasNewMessage: optional(flag),
    }),
  ),
  [PushJsonAction.USER_DM_UNREAD_COUNT]: optional(record({ unreadDirectMessagesCount: number })),
  [PushJsonAction.CONVERSATION_UPDATED]: record({
    channelId: text,
    change: oneOf('added', 'changed', 'removed'),
  }),
  [PushJsonAction.MENTIONS_UPDATED]: record({
    channelId: text,
    channelMentionsCount: number,
    unreadMentionsCount: number,
  }),

  [PushJsonAction.CLUB_UPDATED]: NOTHING,
  [PushJsonAction.BAN]: record({ clubId: text, bannedUserId: text }),
  [PushJsonAction.MODERATION_CLUB_CHANNEL_REMOVED]: record({ clubId: text, channelId: text }),
  [PushJsonAction.MODERATION_CLUB_EVENT_APPROVED]: optional(CLUB_MEETUP),
  [PushJsonAction.MODERATION_CLUB_EVENT_REMOVED]: CLUB_MEETUP,

  [PushJsonAction.MEETUP_CHECK_IN]: record({ eventId: text, userId: text, passcode: optional(text) }),
  [PushJsonAction.MEETUP_UPDATED]: NOTHING,

  [PushJsonAction.DELETE_MESSAGE]: record({ deletedChatv2MessageId: text }),
  [PushJsonAction.EDIT_MESSAGE]: record({
    editedChatv2MessageId: text,
    updatedMessage: record({
      /** The id that the sender's device has given the message. */
      id: text,
      content: text,
      metadata: record({
        markdown: optional(text),
        mentions: optional(listOf(record({ id: text, username: text }))),
        hashtags: optional(listOf(record({ id: text, name: text, channelId: text, clubId: text }))),
      }),
    }),
  }),
  [PushJsonAction.PIN_MESSAGE]: record({
    chatv2MessageId: text,
    /** Empty for people who have not chosen a username yet. */
    pinnedByUser: record({ id: text, username: textOrNone }),
  }),
  [PushJsonAction.UNPIN_MESSAGE]: record({ chatv2MessageId: text }),
  [PushJsonAction.MODERATION]: record({ chatv2MessageId: text, moderationStatus: text }),
  [PushJsonAction.REACTION]: record({
    action: oneOf('added', 'removed'),
    chatv2MessageId: text,
    userId: text,
    emojiName: optional(text),
    customEmojiId: optional(text),
    /** How many of these reactions the message has now. */
    count: number,
  }),
  [PushJsonAction.REFRESH_CHANNEL]: record({ channelId: text }),

  [PushJsonAction.UPDATE_EPHEMERAL_CHAT_MEMBERS]: record({
    channelId: text,
    userId: text,
    name: textOrNone,
    updateType: oneOf('added', 'removed'),
  }),
}

export type PushData = {
  [Action in PushJsonAction]: NonNullable<ReturnType<(typeof PUSH_DATA)[Action]>>
}

/** The category of actions on chat messages. Without it, the same names mean something else. */
const CHAT_CATEGORY = 'rpc'
const CHAT_ACTIONS: ReadonlySet<PushJsonAction> = new Set([
  PushJsonAction.DELETE_MESSAGE,
  PushJsonAction.EDIT_MESSAGE,
  PushJsonAction.PIN_MESSAGE,
  PushJsonAction.UNPIN_MESSAGE,
  PushJsonAction.MODERATION,
  PushJsonAction.REACTION,
])

/** A push in the format in which it is sent. */
export const createPush = <Action extends PushJsonAction>(action: Action, actionData: PushData[Action]) => ({
  action,
  actionData,
  category: CHAT_ACTIONS.has(action) ? CHAT_CATEGORY : undefined,
})

/** The data of a push if it is this action, otherwise undefined. Throws if required data is missing. */
export function readPush<Action extends PushJsonAction>(
  push: unknown,
  action: Action,
): PushData[Action] | undefined {
  const { action: name, actionData, category } = Object(push)
  if (name !== action || (CHAT_ACTIONS.has(action) && category !== CHAT_CATEGORY)) return undefined
  const readers: { [Name in PushJsonAction]: Reader<PushData[Name] | undefined> } = PUSH_DATA
  return readers[action](actionData)
}
