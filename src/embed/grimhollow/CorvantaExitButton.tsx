import close from 'ionicons/svg/close.svg?raw'
import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './CorvantaExitButton.module.css'

/** Leads back to the game. */
export const CorvantaExitButton = () => (
  <button
    type="button"
    className={styles.exit}
    aria-label={useTranslation().t('BACK')}
    onClick={() => AppInterop.logout()}
  >
    <UIIcon icon={close} size={26} color="dark" />
  </button>
)
