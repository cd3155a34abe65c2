import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isStandalone } from '@/core/platform/platform'
import { TimeMs } from '@/core/time/TimeMs'
import { useToast } from '@/ui/toasts/ToastContext'
import { useMapInstance } from '../MapInstanceContext'

const HOW_TO_ALLOW = isStandalone
  ? 'ALLOW_LOCATION_IN_PHONE_SETTINGS'
  : isEmbedded
    ? 'ALLOW_LOCATION_TO_GAME'
    : 'ALLOW_LOCATION_IN_BROWSER'

/** Returns a function that moves the map to the device. Without a position, it says what people can do about that. */
export function useFindDevice(): () => Promise<void> {
  const { t } = useTranslation()
  const { recenterMap } = useMapInstance()
  const { getPermissionState } = useAppPermissions()
  const { showFeedbackToast, showMessageToast } = useToast()
  return async () => {
    if (await recenterMap()) return
    if ((await getPermissionState('geolocation', true)) !== 'denied') {
      return showFeedbackToast(t('LOCATION_NOT_FOUND'), 'mapPin')
    }
    showMessageToast({
      headerText: t('LOCATION_NOT_ALLOWED'),
      messageText: t(HOW_TO_ALLOW),
      duration: 8 * TimeMs.SECOND,
    })
  }
}
