import type { ReactNode } from 'react'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useStoredValue } from '@/core/storage/useStoredValue'
import { ReportedEntityKind } from '@/support/reported/ReportedEntityContext'
import { TestListIds } from '@/ui/test-ids'
import { UIText } from '@/ui/text/UIText'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { HiddenContentState, HiddenContentStore } from './HiddenContentStore'
import styles from './HiddenMessage.module.css'
import { MessageAction } from './MessageAction'

interface Props {
  message: ChatMessage
  warning: TextKey
  /** What the message says. */
  children: ReactNode
}

const { MESSAGE } = ReportedEntityKind

/**
 * A message with a warning. The person can hide what it says, or dismiss the warning. A message from somebody whom they
 * have blocked is hidden until they ask for it.
 */
export function HiddenMessage({ message: { id, chatv2MessageId, sender }, warning, children }: Props) {
  const { t } = useTranslation()
  const { trackClientAction } = useAnalytics()
  const { channelId } = useChat()
  const isFromBlocked = useBlockedUsers().isUserBlocked(sender.id)
  const choice = useStoredValue(HiddenContentStore, HiddenContentStore.formatEntityKey(MESSAGE, id))

  const track = (action: string) =>
    trackClientAction(action, { channelId, messageId: chatv2MessageId ?? '', senderId: sender.id })
  const hide = () => {
    track('HideChatMessage')
    HiddenContentStore.setEntityState(MESSAGE, id, HiddenContentState.HIDDEN)
  }
  const reveal = () => {
    track('RevealChatMessage')
    if (isFromBlocked) HiddenContentStore.setEntityState(MESSAGE, id, HiddenContentState.VISIBLE)
    else HiddenContentStore.removeEntity(MESSAGE, id)
  }
  const dismiss = () => {
    track('DismissContentWarning')
    HiddenContentStore.setEntityState(MESSAGE, id, HiddenContentState.DISMISSED)
  }

  const isHidden = choice ? choice.state === HiddenContentState.HIDDEN : isFromBlocked
  const toggle = (
    <MessageAction dataTestListId={TestListIds.ModeratedMessageToggleId} onClick={isHidden ? reveal : hide}>
      {t(isHidden ? 'REVEAL_CHAT_MESSAGE' : 'HIDE_CHAT_MESSAGE')}
    </MessageAction>
  )
  const reason = (
    <span data-test-list-id={TestListIds.OrvendaModerationBotMessageId}>
      <UIText variant="subtitle2" color="medium">
        {t(warning)}
      </UIText>
    </span>
  )
  // The toggle keeps its place in the tree, and with it the keyboard's focus.
  return (
    <>
      {!isHidden && children}
      <div className={styles.lines}>
        {isHidden && reason}
        {toggle}
        {!isHidden && (
          <>
            <hr className={styles.rule} />
            {reason}
            <MessageAction dataTestListId={TestListIds.ModeratedMessageToggleId} onClick={dismiss}>
              {t('DISMISS')}
            </MessageAction>
          </>
        )}
      </div>
    </>
  )
}
