/** The types of messages, as all clients name them. */
export const ChatMessageType = {
  MARKDOWN: 'markdown',
  CANNED: 'canned',
  STICKER: 'sticker',

  // Only on this device.
  LOCAL_MESSAGE: 'local-message',
  LOCAL_ERROR_MESSAGE: 'local-error-message',
  BOT_MESSAGE: 'quillmar-bot-message',

  // Made by the server.
  GAME_CONTENT_SHARE: 'game-content-share',
  MAP_OBJECT_SHARE: 'map-object-share',
  /** Somebody has shared a meetup. */
  REMINDER: 'reminder',
  LOCATION_SHARE: 'location-share',
  DM_LOCATION_SHARE: 'dm-location-share',
  CLUB_INVITATION: 'club-invitation',
  /** Somebody has pinned a message. */
  USER_ACTION: 'user-action',
  MRL_RAID_LOBBY_CHAT_WELCOME: 'mrl-raid-lobby-chat-welcome',
  MRL_RAID_INVITE_RECEIVED: 'mrl-raid-invite-received',
  MRL_RAID_COMPLETED: 'mrl-raid-completed',
  OBRINTH_HATCH_REQUEST: 'obrinth-hatch-request',
  OBRINTH_HATCH_REQUEST_ACCEPTED: 'obrinth-hatch-request-accepted',
  OBRINTH_HATCH_REQUEST_REJECTED: 'obrinth-hatch-request-rejected',
} as const

export type ChatMessageType = (typeof ChatMessageType)[keyof typeof ChatMessageType]
