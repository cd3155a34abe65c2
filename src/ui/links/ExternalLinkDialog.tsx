import { useTranslation } from '@/core/i18n/useTranslation'
import { ConfirmationDialogView } from '../dialogs/ConfirmationDialogView'
import { UIDialog } from '../dialogs/UIDialog'
import type { DialogControls } from '../dialogs/useDialog'
import { UISpacer } from '../text/UISpacer'
import { UIText } from '../text/UIText'
import styles from './ExternalLinkDialog.module.css'
import { UILink } from './UILink'

interface Props extends DialogControls {
  address: string
}

export default function ExternalLinkDialog({ address, ...controls }: Props) {
  const { t } = useTranslation()
  const { close } = controls
  return (
    <UIDialog type="floating-center" {...controls}>
      <ConfirmationDialogView
        title={t('EXTERN_LINK_CONFIRM_TITLE')}
        description={t('EXTERN_LINK_CONFIRM_DESC')}
        onCancel={close}
        cancelBtnText={t('BACK')}
        onConfirm={close}
        renderConfirmBtn={() => (
          <UILink href={address} onClick={close} className={styles.continue}>
            <UIText weight="bold">{t('CONTINUE')}</UIText>
          </UILink>
        )}
      >
        <UISpacer h={8} />
        <UIText variant="h4" weight="medium" color="primary">
          {address}
        </UIText>
        <UISpacer h={8} />
      </ConfirmationDialogView>
    </UIDialog>
  )
}
