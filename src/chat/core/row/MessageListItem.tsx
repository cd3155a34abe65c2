import { memo } from 'react'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { LongPressable } from '@/ui/actions/LongPressable'
import { classNames } from '@/ui/classNames'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { TestListIds } from '@/ui/test-ids'
import { useChatDialogs } from '../actions/ChatDialogsContext'
import type { ChatMessage } from '../message/ChatMessage'
import { ChatMessageType } from '../message/ChatMessageType'
import { MESSAGE_ITEMS } from './MESSAGE_ITEMS'
import styles from './MessageListItem.module.css'
import { PinnedMessageLabel } from './PinnedMessageLabel'
import { UnreadableMessage } from './UnreadableMessage'

interface Props {
  message: ChatMessage
  isFirstMessageInGroup: boolean
  /** Whether the person has come for this message. */
  isHighlighted: boolean
}

/** People send these themselves. All others are made by the server, so they are there from the beginning. */
const UNCONFIRMED_MESSAGE_TYPES: ReadonlySet<string> = new Set([
  ChatMessageType.MARKDOWN,
  ChatMessageType.STICKER,
  ChatMessageType.CANNED,
])

/** One message, of whatever type. */
export const MessageListItem = memo(({ message, isFirstMessageInGroup, isHighlighted }: Props) => {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { messageHasActions, showMessageActionDrawer } = useChatDialogs()
  const { id, chatv2MessageId, messageType, failedToSend } = message

  const Item = MESSAGE_ITEMS.get(messageType)
  const isPinned = message.isPinned && hasFeatureFlag(FeatureFlag.PINNING_MESSAGES_ENABLED)
  const isUnconfirmed = failedToSend || (!chatv2MessageId && UNCONFIRMED_MESSAGE_TYPES.has(messageType))
  // On a slow network, a picture is on its way for minutes, in which people notice that it is the wrong one.
  const canTakeBack = failedToSend || message.attachments.length > 0
  const hasActions = (canTakeBack || !isUnconfirmed) && messageHasActions(message)
  const showActions = () => showMessageActionDrawer(message)

  return (
    <div
      className={classNames(
        styles.row,
        isFirstMessageInGroup && styles.first,
        hasActions && styles.pressable,
        isPinned && styles.pinned,
        messageType === ChatMessageType.BOT_MESSAGE && styles.note,
        isHighlighted && styles.highlighted,
        isUnconfirmed && styles.unconfirmed,
      )}
      data-message-id={chatv2MessageId}
      data-message-element-id={id}
      data-test-list-id={TestListIds.ChatMessageId}
    >
      <LongPressable onLongPress={showActions} className={styles.content}>
        <UIErrorBoundarySilent renderError={() => <UnreadableMessage />}>
          {isPinned && <PinnedMessageLabel pinnedByUser={message.pinnedByUser} />}
          {Item && <Item message={message} isFirst={isFirstMessageInGroup} />}
        </UIErrorBoundarySilent>
      </LongPressable>
      {hasActions && (
        <button
          type="button"
          className={styles.actions}
          aria-label={t('MESSAGE_ACTIONS')}
          onClick={showActions}
        />
      )}
    </div>
  )
})
