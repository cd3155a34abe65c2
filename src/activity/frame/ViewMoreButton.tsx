import { useTranslation } from '@/core/i18n/useTranslation'
import { UIClickable } from '@/ui/menus/UIClickable'
import { UIText } from '@/ui/text/UIText'
import styles from './ViewMoreButton.module.css'

/** The last tile in a row of cards, if there are more than the row shows. */
export function ViewMoreButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslation()
  return (
    <UIClickable className={styles.tile} onClick={onClick}>
      <UIText variant="h4" weight="bold" color="dark">
        {t('VIEW_MORE')}
      </UIText>
    </UIClickable>
  )
}
