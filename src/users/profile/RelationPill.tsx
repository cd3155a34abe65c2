import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import styles from './RelationPill.module.css'

interface Props {
  isBlocked: boolean
  isMyFriend: boolean
  hasPendingFriendInviteFromMe: boolean
}

/** Says whether somebody is blocked, a friend or invited. Shows nothing for strangers. */
export function RelationPill({ isBlocked, isMyFriend, hasPendingFriendInviteFromMe }: Props) {
  const { t } = useTranslation()
  const renderPill = (text: string, color: string) => (
    <UIText variant="h5" weight="bold" textTransform="uppercase" className={`${styles.pill} ${color}`}>
      {text}
    </UIText>
  )
  if (isBlocked) return renderPill(t('BLOCKED'), styles.blocked!)
  if (isMyFriend) return renderPill(t('FRIEND'), styles.friend!)
  if (hasPendingFriendInviteFromMe) return renderPill(t('PENDING'), styles.pending!)
  return null
}
