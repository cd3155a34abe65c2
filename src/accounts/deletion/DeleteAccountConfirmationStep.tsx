import { useState } from 'react'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { ConfirmationCodeForm, type ConfirmationCodeFormProps } from './ConfirmationCodeForm'
import styles from './DeleteAccountStep.module.css'

/** Explains that a code has to be typed, then opens the dialog that asks for it. */
export function DeleteAccountConfirmationStep({
  isDeleting,
  onUserDeleted,
  onBack,
  ...form
}: ConfirmationCodeFormProps) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const close = () => {
    if (!isDeleting) setIsOpen(false)
  }
  const finish = () => {
    setIsOpen(false)
    onUserDeleted()
  }
  return (
    <div className={styles.step}>
      <div className={styles.text}>
        <DialogTitle>{t('PROVIDE_CONFIRMATION_CODE')}</DialogTitle>
        <UISpacer h={20} />
        <UIText color="dark">{t('DELETE_ACCOUNT_CONTINUE')}</UIText>
      </div>
      <div className={styles.buttons}>
        <UIButton expand="block" onClick={() => setIsOpen(true)}>
          {t('CONTINUE')}
        </UIButton>
        <UIButton color="light" expand="block" onClick={onBack}>
          {t('BACK')}
        </UIButton>
      </div>
      <UIDialog type="floating-center" isOpen={isOpen} close={close}>
        <ConfirmationCodeForm {...form} isDeleting={isDeleting} onUserDeleted={finish} onBack={close} />
      </UIDialog>
    </div>
  )
}
