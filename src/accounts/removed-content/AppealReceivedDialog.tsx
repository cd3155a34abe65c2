import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import { UISpacer } from '@/ui/text/UISpacer'
import { NoticeText } from '../moderation/NoticeText'

/** Confirms that an appeal has been received. */
export default function AppealReceivedDialog({ close, ...controls }: DialogControls) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" {...controls} close={close}>
      <ConfirmationDialogView
        title={t('CONTENT_VIOLATION_APPEAL_RECEIVED')}
        onCancel={close}
        cancelBtnText={t('CLOSE')}
      >
        <UISpacer h={20} />
        <NoticeText i18nKey="PLEASE_REVIEW_PLAYER_GUIDELINES" />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
