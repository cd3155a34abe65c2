import { AppInterop } from '@/core/host/AppInterop'
import { isEmbeddedInGrimh } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { UIButton } from '@/ui/buttons/UIButton'
import styles from './BackToGameButton.module.css'

/** For pages on which a player can do nothing else. */
export const BackToGameButton = () => (
  <UIButton
    expand="block"
    color={isEmbeddedInGrimh ? 'success' : 'primary'}
    className={styles.button}
    onClick={() => AppInterop.logout()}
  >
    {useTranslation().t('BACK_TO_GAME')}
  </UIButton>
)
