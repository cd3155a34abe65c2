import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { explainFailure } from '@/ui/errors/explainFailure'

interface Props {
  isOpen: boolean
  close: () => void
  onDidDismiss?: () => void
  /** The app is not available where the person is. */
  isNotAllowed?: boolean
}

/** Reports a failed sign-in that is neither a ban nor a suspension. */
export function GeneralAuthErrorDialog({ isNotAllowed, ...dialog }: Props) {
  const { t } = useTranslation()
  const texts = isNotAllowed
    ? {
        title: t('THANKS_FOR_CHECKING_OUT_QUILLMAR'),
        description: t('QUILLMAR_IS_NOT_AVAILABLE_IN_LOCATION'),
      }
    : { title: explainFailure(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')) }
  return (
    <UIDialog type="floating-center" {...dialog}>
      <ConfirmationDialogView {...texts} onCancel={dialog.close} />
    </UIDialog>
  )
}
