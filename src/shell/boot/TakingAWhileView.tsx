import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { BackToGameButton } from '@/embed/frame/BackToGameButton'
import { UISpacer } from '@/ui/text/UISpacer'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './TakingAWhileView.module.css'

/** For a start that takes longer than usual. */
export const TakingAWhileView = () => {
  const { t } = useTranslation()
  return (
    <div className={styles.view} role="status">
      <UISpinner size={48} color="dark" />
      <UISpacer h={16} />
      <UIText color="dark">{t('TAKING_A_LITTLE_LONGER')}</UIText>
      {isEmbedded && (
        <>
          <UISpacer h={36} />
          <BackToGameButton />
        </>
      )}
    </div>
  )
}
