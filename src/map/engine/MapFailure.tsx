import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'

/** Shown in place of a map that could not be loaded. */
export function MapFailure({ retry }: { retry: () => void }) {
  const { t } = useTranslation()
  return (
    <ErrorPanel
      errorMessage={t('MAP_LOAD_ERROR')}
      errorExplanation={navigator.onLine ? t('MAP_LOAD_ERROR_EXPLANATION') : t('MAP_OFFLINE_EXPLANATION')}
      reload={retry}
    />
  )
}
