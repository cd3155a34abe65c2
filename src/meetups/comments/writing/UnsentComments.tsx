import closeIcon from 'ionicons/svg/close.svg?raw'
import { useEffect, useEffectEvent } from 'react'
import { countNetworkRecoveries, onNetworkRecovery } from '@/core/http/networkRecoveries'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { useHastyTapCheck } from '@/ui/buttons/useHastyTapCheck'
import { UIText } from '@/ui/text/UIText'
import type { OutgoingComment } from './CommentOutbox'
import styles from './UnsentComments.module.css'
import type { useCommentDraft } from './useCommentDraft'

type Draft = ReturnType<typeof useCommentDraft>

interface RowProps {
  comment: OutgoingComment
  resend: Draft['resend']
  discard: () => void
}

function UnsentComment({ comment, resend, discard }: RowProps) {
  const { t } = useTranslation()
  const sendWhenOnline = useEffectEvent(() => {
    if (countNetworkRecoveries() > comment.failedAfter) void resend(comment, false)
  })
  // Not when the comments open again: by then, the person may have changed their mind.
  useEffect(() => onNetworkRecovery(() => sendWhenOnline()), [])
  return (
    <li className={styles.row}>
      <div className={styles.words}>
        <UIText className={styles.text}>{comment.text}</UIText>
        <UIText variant="body2" color="danger">
          {t('COMMENT_NOT_SENT')}
        </UIText>
      </div>
      <UIAsyncButton fill="clear" size="small" isBusy={comment.isSending} onClick={() => resend(comment)}>
        {t('RETRY')}
      </UIAsyncButton>
      <UIIconButton
        icon={closeIcon}
        size={20}
        color="medium"
        aria-label={t('DISCARD')}
        disabled={comment.isSending}
        onClick={discard}
      />
    </li>
  )
}

/**
 * The comments that could not be sent. Each has a button to send it again. If the network was missing, that also
 * happens once it is back, as long as the comments are open.
 */
export function UnsentComments({ draft: { unsent, resend, discard } }: { draft: Draft }) {
  const isHasty = useHastyTapCheck(unsent.length)
  if (!unsent.length) return null
  return (
    <ul className={styles.list}>
      {unsent.map((comment) => (
        <UnsentComment
          key={comment.key}
          comment={comment}
          resend={resend}
          discard={() => isHasty() || discard(comment)}
        />
      ))}
    </ul>
  )
}
