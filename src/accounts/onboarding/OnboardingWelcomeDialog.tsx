import { useTranslation } from '@/core/i18n/useTranslation'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { PrimaryBlockButton } from '@/ui/actions/PrimaryBlockButton'
import { DialogCard } from '@/ui/dialogs/DialogCard'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIDialog } from '@/ui/dialogs/UIDialog'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './OnboardingWelcomeDialog.module.css'

interface Props {
  isOpen: boolean
  /** Starts the tour. The back button does the same, since the dialog can't be skipped. */
  onSubmit: () => void
}

export function OnboardingWelcomeDialog({ isOpen, onSubmit }: Props) {
  const { t } = useTranslation()
  return (
    <UIDialog
      type="floating-center"
      isOpen={isOpen}
      close={onSubmit}
      showBackdrop={false}
      contentClassName={styles.dialog}
    >
      <DialogCard
        title={
          <>
            <UIImage src={QUILLMAR_LOGO_IMAGE} className={styles.logo} />
            <DialogTitle variant="h2">{t('WELCOME_TO_QUILLMAR_ONBOARDING')}</DialogTitle>
          </>
        }
        buttons={<PrimaryBlockButton text={t('SHOW_ME_AROUND')} onClick={onSubmit} />}
      >
        <UIText variant="h4" weight="medium" color="dark">
          {t('QUILLMAR_IS_THE_PLACE_TO_DISCOVER')}
        </UIText>
      </DialogCard>
    </UIDialog>
  )
}
