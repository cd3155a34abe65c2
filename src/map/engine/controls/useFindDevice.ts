import { useTranslation } from '@/core/i18n/useTranslation'
import { isApproximate } from '@/location/position/approximatePosition'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useMissingPositionHelp } from '@/location/position/useMissingPositionHelp'
import { useToast } from '@/ui/toasts/ToastContext'
import { useMapInstance } from '../MapInstanceContext'

/**
 * Returns a function that moves the map to the device. It says so if the place is only approximate, and without any,
 * what people can do about that.
 */
export function useFindDevice(): () => Promise<void> {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const { getKnownPosition } = useCurrentLocation()
  const { recenterMap } = useMapInstance()
  const showHelp = useMissingPositionHelp()
  return async () => {
    if (!(await recenterMap())) await showHelp()
    else if (isApproximate(getKnownPosition())) showFeedbackToast(t('LOCATION_IS_APPROXIMATE'), 'mapPin')
  }
}
