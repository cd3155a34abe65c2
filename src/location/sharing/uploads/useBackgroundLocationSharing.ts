import { useEffect, useEffectEvent, useState } from 'react'
import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useTranslation } from '@/core/i18n/useTranslation'
import type { DevicePosition } from '../../position/CurrentLocationContext'
import { startPhoneUploads, stopPhoneUploads } from './phoneUploads'

/**
 * While `isNeeded`, the phone itself follows the person, even in the background. Returns whether it does. If not, the
 * page has to. If the phone could not start, it tries again when the person comes back to the app.
 */
export function useBackgroundLocationSharing(
  isNeeded: boolean,
  onPosition: (coords: DevicePosition['coords']) => void,
): boolean {
  const { t } = useTranslation()
  const isActive = useIsAppActive()
  const [isRunning, setIsRunning] = useState(false)

  const follow = useEffectEvent((coords: DevicePosition['coords']) => {
    // The phone may still report after the person has stopped sharing.
    if (isNeeded) onPosition(coords)
  })
  useEffect(() => {
    if (!isNeeded) void stopPhoneUploads()
    else if (isActive)
      startPhoneUploads({
        backgroundTitle: t('SHARING_BACKGROUND_LOCATION'),
        backgroundMessage: t('SHARING_BACKGROUND_LOCATION_DESCRIPTION'),
        onPosition: (coords) => follow(coords),
        onFailure: () => stopPhoneUploads().then(() => setIsRunning(false)),
      }).then(setIsRunning)
  }, [isNeeded, isActive, t])
  return isNeeded && isRunning
}
