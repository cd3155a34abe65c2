import { useTranslation } from '@/core/i18n/useTranslation'
import { PushPinIcon } from '@/ui/icons/PushPinIcon'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import type { ChatMessage } from '../message/ChatMessage'
import styles from './PinnedMessageLabel.module.css'
import { useSender } from './useSender'

export function PinnedMessageLabel({ pinnedByUser }: Pick<ChatMessage, 'pinnedByUser'>) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const getSender = useSender()
  const pinner = pinnedByUser && getSender({ id: pinnedByUser.id, name: pinnedByUser.displayName })
  return (
    <UIText variant="h5" weight="medium" color="medium" className={styles.label}>
      <PushPinIcon width={12} height={12} />
      {pinner ? t('PINNED_BY', { displayName: getName(pinner) }) : t('PINNED')}
    </UIText>
  )
}
