import { useTranslation } from '@/core/i18n/useTranslation'
import { NotificationScope } from './NotificationScope'

/** The circles of people whose actions somebody can choose to be notified of. */
export function useScopeOptions() {
  const { t } = useTranslation()
  return [
    { name: t('MY_FRIENDS_ONLY'), value: NotificationScope.FRIENDS },
    { name: t('ANYONE'), value: NotificationScope.ANYONE },
  ]
}
