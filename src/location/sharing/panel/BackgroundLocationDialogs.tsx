import { Trans } from '@/core/i18n/Trans'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { UIButton } from '@/ui/buttons/UIButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIText } from '@/ui/text/UIText'
import EnableBackgroundLocationDialog from '../../background/EnableBackgroundLocationDialog'

export type BackgroundLocationStep = 'warning' | 'enable'

interface Props {
  /** The dialog that is open. */
  step: BackgroundLocationStep | undefined
  goTo: (step?: BackgroundLocationStep) => void
  onContinue: () => Promise<void>
}

/** Warns that the shared position won't change while the app is closed, and offers to allow that first. */
export function BackgroundLocationDialogs({ step, goTo, onContinue }: Props) {
  const { t } = useTranslation()
  const close = () => goTo()
  return (
    <>
      <UIDialog type="floating-center" isOpen={step === 'warning'} close={close}>
        <DialogCard
          title={t('ENABLE_BACKGROUND_LOCATION')}
          buttons={
            <>
              <UIButton onClick={() => goTo('enable')}>{t('ENABLE_BACKGROUND_LOCATION')}</UIButton>
              <UIAsyncButton fill="clear" onClick={onContinue}>
                {t('CONTINUE_ANYWAY')}
              </UIAsyncButton>
            </>
          }
        >
          <UIText color="dark">
            <Trans i18nKey="ENABLE_BACKGROUND_LOCATION_WARNING" components={{ BOLD: <strong /> }} />
          </UIText>
        </DialogCard>
      </UIDialog>
      <UIDialog type="floating-center" isOpen={step === 'enable'} close={close}>
        <EnableBackgroundLocationDialog onAccept={close} onDecline={close} />
      </UIDialog>
    </>
  )
}
