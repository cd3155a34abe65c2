import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIText } from '@/ui/text/UIText'
import { useUnblockUser } from '@/users/blocked/useUnblockUser'
import styles from './BlockedUserDmBanner.module.css'

/** Shown in place of the composer while the person has blocked the one they would write to. */
export function BlockedUserDmBanner({ userId }: { userId: string }) {
  const { t } = useTranslation()
  const unblockUser = useUnblockUser()
  return (
    <div className={styles.banner}>
      <UIText weight="bold" color="dark">
        {t('YOU_CANNOT_DM_BLOCKED_USER')}
      </UIText>
      <UIAsyncButton color="danger" onClick={() => unblockUser(userId)}>
        {t('UNBLOCK')}
      </UIAsyncButton>
    </div>
  )
}
