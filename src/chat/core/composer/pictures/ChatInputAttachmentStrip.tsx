import close from 'ionicons/svg/close.svg?raw'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UIImage } from '@/ui/images/UIImage'
import type { InputAttachment } from '../ChatInputContext'
import styles from './ChatInputAttachmentStrip.module.css'

interface Props {
  attachments: readonly InputAttachment[]
  remove: (id: string) => void
}

/** The pictures that go with the message. */
export function ChatInputAttachmentStrip({ attachments, remove }: Props) {
  const { t } = useTranslation()
  if (!attachments.length) return null
  return (
    <ul className={styles.strip}>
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
    </ul>
  )
}
