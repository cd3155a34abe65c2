import { useCallback } from 'react'
import { type LatLng, toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useToast } from '@/ui/toasts/ToastContext'

/** Returns a function that finds out where the person is, for actions that need it. If that fails, it tells them so. */
export function useRequiredPlace(): () => Promise<LatLng | null> {
  const { t } = useTranslation()
  const { showFeedbackToast } = useToast()
  const { getKnownPosition, getCurrentPosition } = useCurrentLocation()
  return useCallback(async () => {
    const place = toLatLng(
      (getKnownPosition() ?? (await getCurrentPosition(undefined, { mayAsk: true })))?.coords,
    )
    if (!place) showFeedbackToast(t('SORRY_WE_CANT_FIND_YOUR_LOCATION'), 'none')
    return place
  }, [t, showFeedbackToast, getKnownPosition, getCurrentPosition])
}
