import { type ReportedEntities, ReportedEntityKind } from '@/support/reported/ReportedEntityContext'
import type { ChatMessage } from '../../core/message/ChatMessage'
import { readMapObjectSnapshot } from './MapObjectSnapshot'

/** Whether the person has reported what a message shares, such as a post. */
export function isSharedObjectReported(
  { metadata }: ChatMessage,
  isEntityReported: ReportedEntities['isEntityReported'],
): boolean {
  const { id, mapObjectType } = readMapObjectSnapshot(metadata.mapObjectSnapshot) ?? {}
  const kind = Object.values(ReportedEntityKind).find((kind) => kind === mapObjectType?.toLowerCase())
  return Boolean(kind && id && isEntityReported(kind, id))
}
