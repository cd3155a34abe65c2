import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { TestIds } from '@/ui/test-ids'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './ReportConfirmationDialog.module.css'

interface Props {
  isOpen: boolean
  isReportSuccess: boolean
  close: () => void
  onDidDismiss?: () => void
}

/** Thanks for a report, or says that it did not arrive. */
export function ReportConfirmationDialog({ isReportSuccess, ...dialog }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" {...dialog}>
      <div className={styles.card}>
        <DialogTitle weight="bold">
          {t(isReportSuccess ? 'THANK_YOU_FOR_YOUR_REPORT' : 'SOMETHING_WENT_WRONG')}
        </DialogTitle>
        <UISpacer h={8} />
        <UIText color="dark">
          {t(isReportSuccess ? 'ORVENDA_WILL_REVIEW' : 'WE_WERE_UNABLE_TO_SUBMIT')}
        </UIText>
        <UISpacer h={24} />
        <UIButton
          expand="block"
          fill="outline"
          color="dark"
          dataTestId={TestIds.ReportModalCloseBtnId}
          onClick={dialog.close}
        >
          {t('CLOSE')}
        </UIButton>
      </div>
    </UIDialog>
  )
}
