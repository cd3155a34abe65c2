import { AppInterop } from '@/core/host/AppInterop'
import { useTranslation } from '@/core/i18n/useTranslation'
import { MRL_EXIT_IMAGE } from '@/ui/images/staticImages'
import { UIImage } from '@/ui/images/UIImage'
import styles from './EmbedExitButton.module.css'

/** Leads back to the game. It is where the tab bar is elsewhere. */
export const EmbedExitButton = () => (
  <button
    type="button"
    className={styles.exit}
    aria-label={useTranslation().t('BACK_TO_GAME')}
    onClick={() => AppInterop.logout()}
  >
    <UIImage src={MRL_EXIT_IMAGE} className={styles.picture} />
  </button>
)
