import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useOnReturn } from '@/core/state/useOnReturn'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { CardSurface } from '../parts/CardSurface'

interface Props {
  isSelected: boolean
  /** Renders the card again after a render error. Without it, the card's data could not be loaded. */
  clearError?: () => void
}

/** Shown instead of a card that failed. Selecting the object again retries, too. */
export function CardFailure({ isSelected, clearError }: Props) {
  const { t } = useTranslation()
  const refresh = useRefresh()
  const retry = async () => {
    await refresh()
    clearError?.()
  }
  useOnReturn(isSelected, retry)
  return (
    <CardSurface>
      <ErrorPanel isSmall errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={retry} />
    </CardSurface>
  )
}
