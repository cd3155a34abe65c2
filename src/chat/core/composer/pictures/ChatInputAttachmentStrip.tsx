import close from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { classNames } from '@/ui/classNames'
import { UIImage } from '@/ui/images/UIImage'
import { UISpinner } from '@/ui/text/UISpinner'
import type { InputAttachment } from '../ChatInputContext'
import { keepFocus } from '../keepFocus'
import styles from './ChatInputAttachmentStrip.module.css'

interface Props {
  attachments: readonly InputAttachment[]
  /** Whether another one is being prepared. */
  isPreparing: boolean
  remove: (id: string) => void
}

/** The pictures that go with the message. */
export function ChatInputAttachmentStrip({ attachments, isPreparing, remove }: Props) {
  const { t } = useTranslation()
  if (!attachments.length && !isPreparing) return null
  return (
    <ul className={styles.strip} onMouseDown={keepFocus}>
      {attachments.map(({ id, url }) => (
        <li key={id} className={styles.attachment}>
          <UIImage src={url} alt={t('PHOTO')} loading="lazy" className={styles.picture} />
          <UIIconButton
            icon={close}
            size={14}
            color="white"
            aria-label={t('REMOVE')}
            className={styles.remove}
            onClick={() => remove(id)}
          />
        </li>
      ))}
      {isPreparing && (
        <li className={classNames(styles.picture, styles.preparing)}>
          <UISpinner color="medium" />
        </li>
      )}
    </ul>
  )
}
