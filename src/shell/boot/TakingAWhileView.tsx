import { isEmbedded } from '@/core/host/hostBridge'
import { BackToGameButton } from '@/embed/frame/BackToGameButton'
import { UISpacer } from '@/ui/text/UISpacer'
import { UISpinner } from '@/ui/text/UISpinner'
import { UIText } from '@/ui/text/UIText'
import styles from './TakingAWhileView.module.css'

/** For a start that takes longer than usual. Its text is the same in every language. */
export const TakingAWhileView = () => (
  <div className={styles.view} role="status">
    <UISpinner size={48} color="dark" />
    <UISpacer h={16} />
    <UIText color="dark">It's taking a little longer, sit tight!</UIText>
    {isEmbedded && (
      <>
        <UISpacer h={36} />
        <BackToGameButton />
      </>
    )}
  </div>
)
