import type { TextKey } from '@/core/i18n/TextKey'

/** A message as it is kept, sent and received. Other people's clients write it too, so `readMessage` checks it. */
export interface ChatMessage {
  /** Made by the sender's device. It connects everything that is reported about the message. */
  readonly id: string
  /** The server's own id, which a message has once it has arrived there. See `messageId.ts`. */
  readonly chatv2MessageId?: string
  /** Says how the text is to be read, see `MARKDOWN_RENDERERS_BY_VERSION`. */
  readonly version: string
  readonly category: string
  /** One of `ChatMessageType`, or one that only newer clients know. */
  readonly messageType: string
  readonly sender: ChatSender
  /** In milliseconds since 1970, by the sender's clock. Use `getMessageTime` instead. */
  readonly sentAt: number
  /** The text without its formatting. */
  readonly content: string
  readonly metadata: ChatMessageMetadata
  readonly attachments: readonly ChatAttachment[]
  readonly reactions: readonly ReactionAggregate[]
  readonly hasBeenEdited?: boolean
  readonly isPinned?: boolean
  readonly pinnedByUser?: { readonly id: string; readonly displayName: string }
  /** "allow", "flagged", "pending_review" or nothing. */
  readonly moderationStatus?: string
  /** Only on this device: sending it has failed. */
  readonly failedToSend?: boolean
  /** Only for notes of this device: the server id of the message that they follow. Without it, they come last. */
  readonly place?: string
}

export interface ChatSender {
  readonly id: string
  readonly name: string
  readonly avatar?: string
  /** Of the name. */
  readonly color?: string
  readonly badges?: readonly ChatBadge[]
  /** In the club whose channel this is. */
  readonly clubRoles?: readonly { readonly id: string; readonly name: string }[]
}

/** One of a person's badges. `alias` is a `BadgeAlias`. */
export interface ChatBadge {
  readonly badgeType: string
  readonly alias: string
}

/** What belongs to one type of message. The code that draws the type reads its own keys, and checks them. */
export interface ChatMessageMetadata {
  readonly [key: string]: unknown
  readonly markdown?: string
  readonly mentions?: readonly MentionedUser[]
  readonly hashtags?: readonly MentionedChannel[]
  /** Of a note that only this device shows: what it says, and the message that it is about. */
  readonly noteKey?: TextKey
  readonly originalMessage?: ChatMessage
}

export interface MentionedUser {
  readonly id: string
  readonly username: string
  readonly displayName?: string
  readonly avatarUrl?: string
  /** Whether they have blocked the person who is writing. */
  readonly amIBlocked?: boolean
}

export interface MentionedChannel {
  readonly id: string
  readonly name: string
  readonly channelId?: string
  readonly clubId?: string
}

export interface ChatAttachment {
  readonly id?: string
  /** Its MIME type. */
  readonly type: string
  /** A data URL while the message is being sent. */
  readonly url: string
  readonly filename?: string
  /** In bytes. */
  readonly size?: number
  /** In pixels. Without them, the picture's room is not known before it has loaded. */
  readonly metadata?: { readonly width?: number; readonly height?: number }
}

/** How many people have reacted with one emoji. */
export interface ReactionAggregate {
  /** Whether the signed-in person is one of them. */
  readonly me: boolean
  readonly count: number
  /** By its short code. Only a custom emoji has an id. */
  readonly emoji: { readonly name: string; readonly id?: string }
}

/** The signed-in person, as the chat's messages name their sender. */
export interface ChatUser {
  readonly id: string
  /** The name that others see. */
  readonly username: string
  readonly avatarUrl?: string
  readonly color?: string
  readonly badges?: readonly ChatBadge[]
}
