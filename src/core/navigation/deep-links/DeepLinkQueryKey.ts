/** The keys of a link into the phone app. Those from `ROUTE` on are part of the text in `BASE`. */
export const DeepLinkQueryKey = {
  /** The phone app's own scheme. */
  AF_DP: 'af_dp',
  AF_FORCE_DEEPLINK: 'af_force_deeplink',
  /** Query text in base64. */
  BASE: 'deep_link_sub1',

  /** The area that the link leads to: "clubs", "feed", "map", "activity-center" or "messages". */
  ROUTE: 'r',
  CLUB_ID: 'c',
  CHANNEL_ID: 'ch',
  EVENT_ID: 'eid',
  EVENT: 'e',
  /** With this key, whatever its value, the link is an invitation. */
  INVITE: 'i',
  GAME: 'g',
  LAT: 'lat',
  LNG: 'lng',
  MAP_OBJECT_ID: 'm',
  PHOTO_ID: 'p',
  UN_MODERATED_PHOTO_ID: 'up',
  CREATE_POST: 'cp',
  SHARE_PROMPT: 'sp',
  MRL_FORT_ID: 'mrlFortId',
  ACTION: 'action',
  ACTION_DATA: 'actionData',
} as const
