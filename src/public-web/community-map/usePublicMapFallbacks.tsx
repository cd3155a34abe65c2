import { useTranslation } from '@/core/i18n/useTranslation'
import { PublicMapErrorView } from './frame/PublicMapErrorView'

/** What a query of the map shows in place of data: nothing but the map while loading, and a message after a failure. */
export function usePublicMapFallbacks() {
  const { t } = useTranslation()
  return {
    loading: null,
    failure: (retry: () => void) => (
      <PublicMapErrorView
        errorMessage={t(navigator.onLine ? 'SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN' : 'OFFLINE')}
        buttonText={t('RELOAD')}
        onButtonClick={retry}
      />
    ),
  }
}
