import { type ReportedEntities, ReportedEntityKind } from '@/support/reported/ReportedEntityContext'
import type { ChatMessage } from '../../core/message/ChatMessage'
import { ChatMessageType } from '../../core/message/ChatMessageType'
import { readMapObjectSnapshot } from './MapObjectSnapshot'

/** Whether the person has reported what a message shares, such as a post. */
export function isSharedObjectReported(
  { messageType, metadata }: ChatMessage,
  isEntityReported: ReportedEntities['isEntityReported'],
): boolean {
  if (messageType !== ChatMessageType.MAP_OBJECT_SHARE) return false
  const { id, mapObjectType } = readMapObjectSnapshot(metadata.mapObjectSnapshot) ?? {}
  const kind = Object.values(ReportedEntityKind).find((kind) => kind === mapObjectType?.toLowerCase())
  return Boolean(kind && id && isEntityReported(kind, id))
}
