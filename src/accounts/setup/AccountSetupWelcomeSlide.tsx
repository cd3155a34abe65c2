import { useTranslation } from '@/core/i18n/useTranslation'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import styles from './AccountSetupWelcomeSlide.module.css'

/** The only step for newcomers who have nothing to answer. */
export function AccountSetupWelcomeSlide({ next }: { next: () => unknown }) {
  const { t } = useTranslation()
  return (
    <div className={styles.slide}>
      <DialogTitle variant="h2">{t('WELCOME_TO_QUILLMAR_ONBOARDING')}</DialogTitle>
      <UIText variant="h4" weight="medium" color="dark" className={styles.text}>
        {t('QUILLMAR_IS_THE_PLACE_TO_DISCOVER')}
      </UIText>
      <UIImage src={QUILLMAR_LOGO_IMAGE.src} alt="quillmar" className={styles.logo} />
      <UIAsyncButton expand="block" className={styles.button} onClick={next}>
        {t('OK')}
      </UIAsyncButton>
    </div>
  )
}
