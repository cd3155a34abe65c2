import { useTranslation } from '@/core/i18n/useTranslation'
import { UIText } from '@/ui/text/UIText'
import styles from './RewardsNote.module.css'

/** Tells people that they get a reward for checking in. */
export function RewardsNote() {
  const { t } = useTranslation()
  return (
    <div className={styles.note}>
      <UIText variant="h4" weight="bold" color="dark">
        {t('CHECK_IN_REWARDS_ELIGIBLE')}
      </UIText>
      <UIText variant="subtitle2" color="dark">
        {t('CHECK_IN_REWARDS_ELIGIBLE_DESC')}
      </UIText>
    </div>
  )
}
