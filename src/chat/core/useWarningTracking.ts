import { useEffect, useEffectEvent, useRef } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { useReportedEntities } from '@/support/reported/ReportedEntityContext'
import type { ChatManager } from './history/ChatManager'
import type { Channel } from './history/fetchMessagesFromChatv2'
import type { ChatMessage } from './message/ChatMessage'
import { hasMessageWarning } from './row/hasMessageWarning'

/**
 * Tells the backend which messages on each loaded page show with a warning. Pages may be loaded again, but each message
 * is reported only once.
 */
export function useWarningTracking(manager: ChatManager, { id: channelId, club }: Channel): void {
  const { trackClientAction } = useAnalytics()
  const { isEntityReported } = useReportedEntities()

  const toldIds = useRef(new Set<string>())

  const track = useEffectEvent((messages: readonly ChatMessage[]) => {
    const shown = messages.filter(
      (message) => hasMessageWarning(message, isEntityReported) && !toldIds.current.has(message.id),
    )
    for (const { id } of shown) toldIds.current.add(id)
    const messagesWithWarnings = shown.map(({ sender, chatv2MessageId, sentAt }) => ({
      senderId: sender.id,
      chatv2MessageId,
      channelId,
      clubId: club?.id ?? '',
      sentAt,
    }))
    if (messagesWithWarnings.length) void trackClientAction('ShowMessageWarning', { messagesWithWarnings })
  })
  useEffect(() => {
    manager.onPage = (messages) => track(messages)
    return () => {
      manager.onPage = undefined
    }
  }, [manager])
}
