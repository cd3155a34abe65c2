import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIText } from '@/ui/text/UIText'
import { useAuthProvider } from '../session/AuthContext'
import styles from './AccountTerminationModal.module.css'

/** Says that the account is being deleted. Closing it logs out; the notice stays until the page reloads. */
export function AccountTerminationModal() {
  const { t } = useTranslation()
  const { logout } = useAuthProvider()
  const [isLeaving, setIsLeaving] = useState(false)
  const leave = () => {
    setIsLeaving(true)
    void logout()
  }
  return (
    <UIDialog
      type="floating-center"
      isOpen
      close={leave}
      backdropDismiss={false}
      disableGlobalDismiss
      contentClassName={styles.dialog}
    >
      <DialogCard
        title={t('ACCOUNT_TERMINATION_TITLE')}
        buttons={
          <UIAsyncButton color="light" isBusy={isLeaving} onClick={leave}>
            {t('CLOSE')}
          </UIAsyncButton>
        }
      >
        <UIText variant="h4" weight="medium" color="dark">
          {t('ACCOUNT_TERMINATION_DESCRIPTION')}
        </UIText>
      </DialogCard>
    </UIDialog>
  )
}
