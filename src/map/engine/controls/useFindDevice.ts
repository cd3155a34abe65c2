import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useLocationHelp } from '@/location/position/useLocationHelp'
import { useToast } from '@/ui/toasts/ToastContext'
import { useMapInstance } from '../MapInstanceContext'

/** Returns a function that moves the map to the device. Without a position, it says what people can do about that. */
export function useFindDevice(): () => Promise<void> {
  const { t } = useTranslation()
  const { recenterMap } = useMapInstance()
  const { getPermissionState } = useAppPermissions()
  const { showFeedbackToast } = useToast()
  const showLocationHelp = useLocationHelp()
  return async () => {
    if (await recenterMap()) return
    if ((await getPermissionState('geolocation', true)) !== 'denied') {
      return showFeedbackToast(t('LOCATION_NOT_FOUND'), 'mapPin')
    }
    showLocationHelp()
  }
}
