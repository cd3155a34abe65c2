import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'

/** Explains why something is not possible at all. */
export function FatalErrorDialog({ text, ...controls }: DialogControls & { text: string }) {
  const { t } = useTranslation()
  return (
    <UIDialog {...controls} type="floating-center">
      <ConfirmationDialogView
        renderTitle={() => (
          <DialogTitle variant="h4" weight="medium">
            {text}
          </DialogTitle>
        )}
        onCancel={controls.close}
        cancelBtnText={t('CLOSE')}
      />
    </UIDialog>
  )
}
