import { useRef } from 'react'
import { InteractionHistoryKey } from '@/accounts/interactions/InteractionHistoryKey'
import { useUserInteraction } from '@/accounts/interactions/UserInteractionContext'
import type { WrittenText } from '@/chat/core/composer/WrittenText'
import { isSpecialMentionId } from '@/chat/core/message/EVERYONE_MENTION'
import { useDialog } from '@/ui/dialogs/useDialog'
import { NotifyEveryoneDialog } from './NotifyEveryoneDialog'

/** Holds back a message that notifies everybody in a group until its sender has confirmed it. */
export function useEveryoneQuestion(memberCount: number | undefined) {
  const { hasSeen } = useUserInteraction()
  const sendLatest = useRef(() => {})
  const { open, dialog } = useDialog((_, controls) => (
    <NotifyEveryoneDialog memberCount={memberCount} send={() => sendLatest.current()} {...controls} />
  ))
  const onBeforeSendMessage = ({ mentions }: WrittenText, send: () => void) => {
    const callsEveryone = mentions.some(({ id }) => isSpecialMentionId(id))
    if (!callsEveryone || hasSeen(InteractionHistoryKey.DONT_SHOW_NOTIFY_EVERYONE_DIALOG)) return send()
    sendLatest.current = send
    open()
  }
  return { onBeforeSendMessage, dialog }
}
