import type { ViolationObjectType } from '../../../src/core/tables/violations'
import type { StoredMessage } from '../../chat/messages/StoredMessage'

/** Something that moderation has taken down. */
export interface RemovedContent {
  id: string
  type: ViolationObjectType
  /** The name of a policy, such as "SPAM". */
  reason: string
  /** The id of its author or owner. */
  ownerId: string
  /** The club, the post or whatever it was; null if it no longer exists. */
  content: { id: string } | null
  hasAcknowledged: boolean
  hasBeenAppealed: boolean
}

/** A chat message, with the id that the server has given it. */
export interface RemovedMessage {
  id: string
  message: StoredMessage
  /** The conversation that it was in. Made-up messages were in none. */
  channelId?: string
}

let latestId = 0

export const createRemovedContent = (
  ownerId: string,
  type: ViolationObjectType,
  reason: string,
  content: { id: string } | RemovedMessage | null,
): RemovedContent => ({
  id: `violation-${++latestId}`,
  type,
  reason,
  ownerId,
  content,
  hasAcknowledged: false,
  hasBeenAppealed: false,
})
