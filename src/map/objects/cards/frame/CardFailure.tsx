import bug from 'ionicons/svg/bug.svg?raw'
import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useOnReturn } from '@/core/state/useOnReturn'
import { UIIcon } from '@/ui/text/UIIcon'
import { UISpacer } from '@/ui/text/UISpacer'
import { UIText } from '@/ui/text/UIText'
import { CardSurface } from '../parts/CardSurface'
import styles from './CardFailure.module.css'

interface Props {
  isSelected: boolean
  /** Draws the card anew. Without it, the card's data is missing. */
  clearError?: () => void
}

/** Stands where a card should be. Whoever selects the thing anew tries again. */
export function CardFailure({ isSelected, clearError }: Props) {
  const { t } = useTranslation()
  const refresh = useRefresh()
  useOnReturn(isSelected, clearError ?? refresh)
  return (
    <CardSurface className={styles.failure}>
      {clearError && (
        <>
          <UIIcon icon={bug} size={48} color="dark" />
          <UISpacer h={24} />
        </>
      )}
      <UIText color="dark">{t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')}</UIText>
    </CardSurface>
  )
}
