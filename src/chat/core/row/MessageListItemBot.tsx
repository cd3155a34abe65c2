import eye from 'ionicons/svg/eye-off-outline.svg?raw'
import { useContentViolationInfo } from '@/accounts/removed-content/ContentViolationInfoContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ViolationObjectType } from '@/core/tables/violations'
import { copyText } from '@/ui/menus/copyText'
import { UIIcon } from '@/ui/text/UIIcon'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useChat } from '../ChatContext'
import type { ChatMessage } from '../message/ChatMessage'
import { MessageAction } from './MessageAction'
import styles from './MessageListItemBot.module.css'
import { type MessageItemProps, MessageListItemFrame } from './MessageListItemFrame'

/** Lets the person copy a message that could not be delivered, or send it again, so that it isn't lost. */
function UndeliveredActions({ message: { id, content } }: { message: ChatMessage }) {
  const { t } = useTranslation()
  const { manager } = useChat()
  const { showSuccessToast } = useToast()
  const copy = async () => {
    if (await copyText(content)) showSuccessToast(t('COPIED_MESSAGE_TEXT'))
  }
  return (
    <>
      <MessageAction onClick={() => manager?.outbox.resend(id)}>{t('SEND_AGAIN')}</MessageAction>
      {content && <MessageAction onClick={copy}>{t('COPY_TEXT')}</MessageAction>}
    </>
  )
}

/** A note about one of the person's own messages, which nobody else sees. */
export function MessageListItemBot(item: MessageItemProps) {
  const { t } = useTranslation()
  const { manager } = useChat()
  const { setContentViolationToView } = useContentViolationInfo()
  const { id, metadata } = item.message
  const { noteKey, originalMessage } = metadata
  const removedId = originalMessage?.chatv2MessageId
  return (
    <MessageListItemFrame {...item}>
      {noteKey && t(noteKey)}
      <div className={styles.actions}>
        {removedId && (
          <MessageAction
            onClick={() => setContentViolationToView(removedId, ViolationObjectType.TEXTMESSAGE)}
          >
            {t('VIEW_DETAILS')}
          </MessageAction>
        )}
        {originalMessage && !removedId && <UndeliveredActions message={originalMessage} />}
      </div>
      <div className={styles.foot}>
        <UIIcon icon={eye} size={12} />
        <UIText variant="body2">{t('ONLY_YOU_CAN_SEE_THIS')} •</UIText>
        <MessageAction onClick={() => manager?.store.change({ remove: id })}>
          {t('DISMISS_MESSAGE')}
        </MessageAction>
      </div>
    </MessageListItemFrame>
  )
}
