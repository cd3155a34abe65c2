import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './DeleteAccountStep.module.css'

interface Props {
  onContinue: () => Promise<void>
}

/** Says how long the deletion may take. */
export function DeleteAccountScheduledStep({ onContinue }: Props) {
  const { t } = useTranslation()
  return (
    <div className={styles.step}>
      <div className={styles.text}>
        <DialogTitle>{t('DELETE_ACCOUNT_SCHEDULED')}</DialogTitle>
        <UISpacer h={20} />
        <UIText color="dark">{t('DELETE_ACCOUNT_WAIT')}</UIText>
      </div>
      <div className={styles.buttons}>
        <UIAsyncButton expand="block" onClick={onContinue}>
          {t('CONTINUE')}
        </UIAsyncButton>
      </div>
    </div>
  )
}
