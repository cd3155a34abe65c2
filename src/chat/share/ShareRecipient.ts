import type { ChannelType } from './ChannelType'

/** From where the share sheet offers recipients. */
export const ShareRecipientSource = {
  /** The person's own conversations. */
  DM: 'dm',
  /** The text channels of their clubs. */
  CLUB: 'club',
} as const

export type ShareRecipientSource = (typeof ShareRecipientSource)[keyof typeof ShareRecipientSource]

/** A conversation into which something can be sent. */
export interface ShareRecipient {
  /** For a friend with whom there is none yet, the friend's own id. */
  channelId: string
  channelName: string
  /** Empty for such a friend. */
  channelType: ChannelType | ''
  /** Empty for one that is no club's. */
  clubId: string
}

export type OnRecipientsSelected = (recipients: ShareRecipient[], source: ShareRecipientSource) => void
