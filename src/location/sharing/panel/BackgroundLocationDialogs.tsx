import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIText } from '@/ui/text/UIText'
import EnableBackgroundLocationDialog from '../../background/EnableBackgroundLocationDialog'
import styles from './BackgroundLocationDialogs.module.css'

export type BackgroundLocationStep = 'warning' | 'enable'

interface Props {
  /** The dialog that is open. */
  step: BackgroundLocationStep | undefined
  goTo: (step?: BackgroundLocationStep) => void
  onContinue: () => Promise<void>
}

/** Warns that the shared position stands still while the app is closed, and offers to change that first. */
export function BackgroundLocationDialogs({ step, goTo, onContinue }: Props) {
  const { t } = useTranslation()
  const close = () => goTo()
  return (
    <>
      <UIDialog type="floating-center" isOpen={step === 'warning'} close={close}>
        <div className={styles.warning}>
          <DialogTitle variant="h3" weight="bold">
            {t('ENABLE_BACKGROUND_LOCATION')}
          </DialogTitle>
          <UIText color="dark">
            <Trans i18nKey="ENABLE_BACKGROUND_LOCATION_WARNING" components={{ BOLD: <strong /> }} />
          </UIText>
          <UIButton expand="block" className={styles.enable} onClick={() => goTo('enable')}>
            {t('ENABLE_BACKGROUND_LOCATION')}
          </UIButton>
          <UIAsyncButton expand="block" fill="clear" onClick={onContinue}>
            {t('CONTINUE_ANYWAY')}
          </UIAsyncButton>
        </div>
      </UIDialog>
      <UIDialog type="floating-center" isOpen={step === 'enable'} close={close}>
        <EnableBackgroundLocationDialog onAccept={close} onDecline={close} />
      </UIDialog>
    </>
  )
}
