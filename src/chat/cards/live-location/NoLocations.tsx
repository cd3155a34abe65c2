import { useRefresh } from '@/core/graphql/QueryViewContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'

/** In place of the map when the person may not see it, or no longer may. */
export function NoLocations() {
  const { t } = useTranslation()
  const refresh = useRefresh()
  return <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG')} reload={refresh} />
}
