import close from 'ionicons/svg/close.svg?raw'
import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIIcon } from '@/ui/text/UIIcon'
import styles from './EmbedExitButton.module.css'

/** Leads back to the game, from the place that the tab bar has elsewhere. */
export const EmbedExitButton = () => (
  <button
    type="button"
    className={styles.exit}
    aria-label={useTranslation().t('BACK_TO_GAME')}
    onClick={() => AppInterop.logout()}
  >
    <UIIcon icon={close} size={32} />
  </button>
)
