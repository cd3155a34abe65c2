/** What the backend tells the app in its own JSON actions, by the topic that they come on. */
export const PushJsonAction = {
  // The signed-in person's topic.
  PERMANENT_BAN: 'permanent-ban',
  SUSPEND: 'suspend',
  WARN: 'warn',
  REFRESH_BLOCKED_USERES: 'refresh-blocked-users',
  MRL_BEACON_UPDATE: 'mrl_beacon_update',
  DM_UNREAD_COUNT: 'dm-unread-count',
  USER_DM_UNREAD_COUNT: 'user-dm-unread-count',

  // A club's.
  BAN: 'ban',
  MODERATION_CLUB_CHANNEL_REMOVED: 'moderation-club-channel-removed',
  MODERATION_CLUB_EVENT_APPROVED: 'moderation-club-event-approved',
  MODERATION_CLUB_EVENT_REMOVED: 'moderation-club-event-removed',

  // A meetup's.
  MEETUP_CHECK_IN: 'meetup-check-in',
  /** Somebody has joined, left, commented or changed it. */
  MEETUP_UPDATED: 'meetup-updated',

  // A channel's.
  DELETE_MESSAGE: 'delete-message',
  EDIT_MESSAGE: 'edit-message',
  PIN_MESSAGE: 'pin-message',
  UNPIN_MESSAGE: 'unpin-message',
  MODERATION: 'moderation',
  REACTION: 'reaction',
  REFRESH_CHANNEL: 'refresh-channel',

  // The chat's at a place.
  UPDATE_EPHEMERAL_CHAT_MEMBERS: 'update-ephemeral-chat-members',
} as const

export type PushJsonAction = (typeof PushJsonAction)[keyof typeof PushJsonAction]

/** As it comes: a handler acts on the actions that it knows and leaves the others alone. */
export interface PushJson {
  action?: string
  /** "rpc" for those of the chat. */
  category?: string
  // biome-ignore lint/suspicious/noExplicitAny: each action has data of its own
  actionData?: any
}
