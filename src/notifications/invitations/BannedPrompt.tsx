import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '@/ui/dialogs/ConfirmationDialogView'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import type { DialogControls } from '@/ui/dialogs/useDialog'
import styles from './BannedPrompt.module.css'

interface Props extends DialogControls {
  ignore: () => Promise<void>
}

/** Tells somebody that the group they are invited to has banned them, and offers to ignore the invitation. */
export function BannedPrompt({ ignore, ...controls }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog type="floating-center" {...controls} contentClassName={styles.dialog}>
      <ConfirmationDialogView
        title={t('YOU_HAVE_BEEN_BANNED')}
        description={t('IGNORE_INVITE')}
        onCancel={controls.close}
        onConfirm={ignore}
        onConfirmSuccess={controls.close}
      />
    </UIDialog>
  )
}
