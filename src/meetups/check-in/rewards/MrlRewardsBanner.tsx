import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import { GoToGameButton } from './GoToGameButton'
import styles from './RewardBanner.module.css'

/** Sends people who have checked in to their reward in the game. */
export function MrlRewardsBanner() {
  const { t } = useTranslation()
  return (
    <div className={styles.banner}>
      <UIText weight="bold">{t('THANKS_FOR_CHECKING_IN')}</UIText>
      <UIText variant="subtitle2">{t('RETURN_TO_THE_GAME_TO_SEE_YOUR_REWARD')}</UIText>
      <GoToGameButton color="dark" className={styles.action} />
    </div>
  )
}
