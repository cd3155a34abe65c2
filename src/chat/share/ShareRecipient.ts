import type { ChannelType } from '../conversation/ChannelType'

/** The groups of recipients in the share sheet. */
export const ShareRecipientSource = {
  /** The person's own conversations. */
  DM: 'dm',
  /** The text channels of their clubs. */
  CLUB: 'club',
  /** People to invite to a club. The screen that invites them brings their list. */
  CLUB_INVITEES: 'club_invitees',
} as const

export type ShareRecipientSource = (typeof ShareRecipientSource)[keyof typeof ShareRecipientSource]

/** A conversation into which something can be sent. */
export interface ShareRecipient {
  /** The channel's id, or for a friend without a conversation yet the friend's user id. */
  channelId: string
  channelName: string
  /** Empty for a friend without a conversation yet. */
  channelType: ChannelType | ''
  /** Empty for direct messages. */
  clubId: string
}

export type OnRecipientsSelected = (recipients: ShareRecipient[], source: ShareRecipientSource) => void
