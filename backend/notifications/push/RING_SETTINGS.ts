import type { NotificationSettings } from '../NotificationSettings'

/** What phones ring for, each with the setting that turns it off; null if there is none. */
export const RING_SETTINGS = {
  account_suspension: null,
  warning: null,

  friend_invite_received: 'friendRequestEnabled',
  friend_invite_accepted: null,
  quillmar_invite_accepted: null,
  club_invite_received: 'groupInvitationEnabled',

  direct_message: null,
  direct_message_mention: null,
  message_request: null,
  mention: null,
  /** Any message in a text channel where somebody wants to hear of everything. */
  message_sent_activity_channel: null,

  event_invite: 'eventInviteScope',
  event_soon: 'eventReminderEnabled',
  comment_by_host: 'meetupCommentHostCommentScope',
  comment_for_host: 'meetupCommentNewCommentAsHostScope',
  comment_for_guest: 'meetupCommentNewCommentAsAttendeeScope',
  comment_reply: 'meetupCommentNewReplyScope',
  /** For those who have asked for the comments on one meetup, or for the replies to one comment. */
  comment_asked_for: null,

  beacon_same_lit: 'beaconSameLitScope',
  beacon_near_me_lit: 'beaconNearMeScope',
  /** Far away. People who want to hear of no flares nearby want these even less. */
  beacon_friend_lit: 'beaconNearMeScope',
  raid_group_found: null,

  post_liked: 'postLikedScope',
  /** By a friend, wherever that is. */
  post_created: 'postFriendCreatedScope',
  post_created_near_me: 'postCreatedNearMeScope',
} as const satisfies Record<string, keyof NotificationSettings | null>

export type RingType = keyof typeof RING_SETTINGS
