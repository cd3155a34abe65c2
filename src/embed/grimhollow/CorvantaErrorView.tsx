import { useTranslation } from '@/core/i18n/useTranslation'
import centred from '@/ui/pages/centred.module.css'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import styles from './CorvantaErrorView.module.css'
import { CorvantaLineSeparator } from './CorvantaLineSeparator'

interface Props {
  errorTitle?: string
  errorDescription?: string
  errorButtonText?: string
  /** Without it there is no button. */
  onButtonClick?: () => void
}

/** A full-page message about what went wrong, in the style of Grimhollow. */
export function CorvantaErrorView({ errorTitle, errorDescription, errorButtonText, onButtonClick }: Props) {
  const { t } = useTranslation()
  return (
    <main className={`${centred.column} ${styles.page}`}>
      <h1>
        <UIText variant="h2" weight="bold">
          {errorTitle ?? t('ERROR')}
        </UIText>
      </h1>
      <CorvantaLineSeparator className={styles.line} />
      <UISpacer h={24} />
      <UIText weight="medium">{errorDescription ?? t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</UIText>
      {onButtonClick && (
        <>
          <UISpacer h={32} />
          <button type="button" className={styles.button} onClick={onButtonClick}>
            <UIText weight="bold">{errorButtonText ?? t('RETRY')}</UIText>
          </button>
        </>
      )}
    </main>
  )
}
