import { useTranslation } from '@/core/i18n/useTranslation'
import { PushPinIcon } from '@/ui/icons/PushPinIcon'
import { UIText } from '@/ui/text/UIText'
import type { ChatMessage } from '../message/ChatMessage'
import styles from './PinnedMessageLabel.module.css'

export function PinnedMessageLabel({ pinnedByUser }: Pick<ChatMessage, 'pinnedByUser'>) {
  const { t } = useTranslation()
  return (
    <UIText variant="h5" weight="medium" color="medium" className={styles.label}>
      <PushPinIcon width={12} height={12} />
      {pinnedByUser ? t('PINNED_BY', { displayName: pinnedByUser.displayName }) : t('PINNED')}
    </UIText>
  )
}
