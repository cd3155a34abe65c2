/** Where a person was when they opened a conversation or acted on a profile. */
export const EntryPoint = {
  TAB_BAR: 'tab-bar',
  FAB_BAR: 'fab-bar',
  MESSAGES: 'messages',
  MESSAGES_CREATE_DM: 'messages-create-dm',
  NOTIFICATIONS_DM: 'notifications-dm',
  NOTIFICATIONS_QUILLMAR_INVITE_ACCEPTED: 'notifications-quillmar-invite-accepted',
  NOTIFICATIONS_FRIEND_INVITE_ACCEPTED: 'notifications-friend-invite-accepted',
  NOTIFICATIONS_FRIEND_INVITE: 'notifications-friend-invite',
  USER_PROFILE: 'user-profile',
  MAP: 'map',
  CLUB_INVITE: 'club-invite',
  DEEPLINK: 'deeplink',
  NONE: 'none',
} as const

export type EntryPoint = (typeof EntryPoint)[keyof typeof EntryPoint]
