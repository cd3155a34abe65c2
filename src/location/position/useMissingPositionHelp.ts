import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useToast } from '@/ui/toasts/ToastContext'
import { useLocationHelp } from './useLocationHelp'

/** Returns a function that says what people can do when their device gives no position. */
export function useMissingPositionHelp(): () => Promise<void> {
  const { t } = useTranslation()
  const { getPermissionState } = useAppPermissions()
  const { showFeedbackToast } = useToast()
  const showLocationHelp = useLocationHelp()
  return async () => {
    if ((await getPermissionState('geolocation', true)) === 'denied') showLocationHelp()
    else showFeedbackToast(t('LOCATION_NOT_FOUND'), 'mapPin')
  }
}
