import closeIcon from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIText } from '@/ui/text/UIText'
import styles from './UnsentComments.module.css'
import type { useCommentDraft } from './useCommentDraft'

interface Props {
  draft: ReturnType<typeof useCommentDraft>
}

/** The comments that could not be sent, each with a button to try again. */
export function UnsentComments({ draft: { unsent, sendAgain, discard } }: Props) {
  const { t } = useTranslation()
  if (!unsent.length) return null
  return (
    <ul className={styles.list}>
      {unsent.map((comment) => (
        <li key={comment.key} className={styles.row}>
          <div className={styles.words}>
            <UIText className={styles.text}>{comment.text}</UIText>
            <UIText variant="body2" color="danger">
              {t('COMMENT_NOT_SENT')}
            </UIText>
          </div>
          <UIAsyncButton fill="clear" size="small" onClick={() => sendAgain(comment)}>
            {t('RETRY')}
          </UIAsyncButton>
          <UIIconButton
            icon={closeIcon}
            size={20}
            color="medium"
            aria-label={t('DISCARD')}
            onClick={() => discard(comment)}
          />
        </li>
      ))}
    </ul>
  )
}
