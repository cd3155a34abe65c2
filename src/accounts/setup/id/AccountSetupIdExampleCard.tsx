import { useTranslation } from '@/core/i18n/useTranslation'
import { UIImage } from '@/ui/images/UIImage'
import { UIText } from '@/ui/text/UIText'
import player from '../pictures/player.svg?no-inline'
import styles from './AccountSetupIdExampleCard.module.css'

/** An example of how the id will look to others. */
export function AccountSetupIdExampleCard() {
  const { t } = useTranslation()
  const example = t('EXAMPLE_ID')
  return (
    <div className={styles.card} aria-hidden>
      <UIImage src={player} width={48} height={48} className={styles.avatar} />
      <div className={styles.names}>
        <UIText variant="h4" weight="bold" color="dark">
          {example}
        </UIText>
        <UIText variant="h5" color="dark">
          @{example}
        </UIText>
      </div>
    </div>
  )
}
