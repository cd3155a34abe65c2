import { type ReportedEntities, ReportedEntityKind } from '@/support/reported/ReportedEntityContext'
import type { ChatMessage } from '../message/ChatMessage'

/** With these, moderation has its doubts about a message. */
export const MODERATION_HIDDEN_STATUSES: ReadonlySet<string | undefined> = new Set([
  'pending_review',
  'flagged',
])

/** Whether a message may violate the guidelines: moderation has doubts about it, or the person has reported it. */
export const hasMessageWarning = (
  { id, chatv2MessageId, moderationStatus }: ChatMessage,
  isEntityReported: ReportedEntities['isEntityReported'],
): boolean =>
  MODERATION_HIDDEN_STATUSES.has(moderationStatus) ||
  [id, chatv2MessageId].some((id) => id && isEntityReported(ReportedEntityKind.MESSAGE, id))
