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
  /** Renders the card again after a render error. Without it, the card's data could not be loaded. */
  clearError?: () => void
}

/** Shown instead of a card that failed. Selecting the object again retries. */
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
