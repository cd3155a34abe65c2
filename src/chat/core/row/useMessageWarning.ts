import type { TextKey } from '@/core/i18n/TextKey'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { isSharedObjectReported } from '../../cards/map-object/isSharedObjectReported'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { HiddenContentState, HiddenContentStore } from './HiddenContentStore'
import { hasMessageWarning } from './hasMessageWarning'

/** People's own words and pictures. Moderation reads nothing else. */
const MODERATED_TYPES: ReadonlySet<string> = new Set([
  ChatMessageType.MARKDOWN,
  ChatMessageType.GAME_CONTENT_SHARE,
  ChatMessageType.MAP_OBJECT_SHARE,
])

/** The server writes these, so they show in full, whoever is named as their sender. */
const SERVER_NEWS: ReadonlySet<string> = new Set([
  ChatMessageType.USER_ACTION,
  ChatMessageType.OBRINTH_HATCH_REQUEST,
  ChatMessageType.OBRINTH_HATCH_REQUEST_ACCEPTED,
  ChatMessageType.OBRINTH_HATCH_REQUEST_REJECTED,
])

/**
 * Why a message shows with a warning. Nothing if it needs none, or if the person has dismissed it. Messages from
 * somebody who has blocked the person show without one, since it would give that away.
 */
export function useMessageWarning(message: ChatMessage): TextKey | undefined {
  const { isEntityReported } = useReportedEntities()
  const { isUserBlocked } = useBlockedUsers()
  const key = HiddenContentStore.formatEntityKey(ReportedEntityKind.MESSAGE, message.id)
  const choice = useStoredValue(HiddenContentStore, key)

  if (choice?.state === HiddenContentState.DISMISSED) return
  if (isSharedObjectReported(message, isEntityReported)) return 'MESSAGE_MAY_VIOLATE_GUIDELINES'
  if (MODERATED_TYPES.has(message.messageType) && hasMessageWarning(message, isEntityReported))
    return 'MESSAGE_MAY_VIOLATE_GUIDELINES'
  if (!SERVER_NEWS.has(message.messageType) && isUserBlocked(message.sender.id))
    return 'THIS_MESSAGE_IS_HIDDEN'
}
