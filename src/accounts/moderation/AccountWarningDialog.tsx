import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'

interface Props {
  isOpen: boolean
  close: () => void
}

/** Reminds a person of the rules, who may then go on. */
export default function AccountWarningDialog({ isOpen, close }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" isOpen={isOpen} close={close} disableGlobalDismiss>
      <ConfirmationDialogView
        title={t('ACCOUNT_WARNING')}
        description={t('ACCOUNT_WARNING_MESSAGE')}
        onCancel={close}
        cancelBtnText={t('CLOSE')}
      />
    </UIDialog>
  )
}
