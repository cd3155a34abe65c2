import { useEffect, useState } from 'react'
import type { TextKey } from '@/core/i18n/TextKey'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { isSharedObjectReported } from '../../cards/map-object/isSharedObjectReported'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { getMessageTime } from '../message/messageId'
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

/** So long, a new message that moderation still looks at is not hidden for its sender's sake. */
const PENDING_REVIEW_GRACE_MS = 2000

function useIsInGrace(message: ChatMessage): boolean {
  const [isInGrace, setIsInGrace] = useState(
    () =>
      message.moderationStatus === 'pending_review' &&
      getMessageTime(message) > Date.now() - PENDING_REVIEW_GRACE_MS,
  )
  useEffect(() => {
    if (!isInGrace) return
    const timer = setTimeout(() => setIsInGrace(false), PENDING_REVIEW_GRACE_MS)
    return () => clearTimeout(timer)
  }, [isInGrace])
  return isInGrace
}

/** Why a message shows with a warning. Nothing if it needs none, or if the person has dismissed it. */
export function useMessageWarning(message: ChatMessage): TextKey | undefined {
  const { isEntityReported } = useReportedEntities()
  const { shouldHideMessage } = useChat()
  const isInGrace = useIsInGrace(message)
  const key = HiddenContentStore.formatEntityKey(ReportedEntityKind.MESSAGE, message.id)
  const choice = useStoredValue(HiddenContentStore, key)

  if (choice?.state === HiddenContentState.DISMISSED) return
  if (isSharedObjectReported(message, isEntityReported)) return 'MESSAGE_MAY_VIOLATE_GUIDELINES'
  if (MODERATED_TYPES.has(message.messageType) && hasMessageWarning(message, isEntityReported))
    return 'MESSAGE_MAY_VIOLATE_GUIDELINES'
  if (!isInGrace && !SERVER_NEWS.has(message.messageType) && shouldHideMessage(message))
    return 'THIS_MESSAGE_IS_HIDDEN'
}
