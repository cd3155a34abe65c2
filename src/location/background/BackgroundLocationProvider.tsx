import { App } from '@capacitor/app'
import { type PropsWithChildren, useEffect, useMemo, useState } from 'react'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { useTranslation } from '@/core/i18n/useTranslation'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import {
  type BackgroundLocation,
  BackgroundLocationContext,
  type BackgroundLocationPermissionState,
} from './BackgroundLocationContext'
import { createCheckInGeofence, getCheckInGeofenceId } from './checkInGeofence'
import { isPermissionAskedByApp } from './isPermissionAskedByApp'
import { readBackgroundLocationPermission } from './readBackgroundLocationPermission'

/** What the phone app does with its location while it is closed. */
export function BackgroundLocationProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  const [permissionState, setPermissionState] = useState<BackgroundLocationPermissionState>('granted')

  useEffect(() => {
    if (isWebOrEmbedded) return
    // If the phone does not answer, the state stays as it was.
    const check = () => readBackgroundLocationPermission().then(setPermissionState, () => {})
    check()
    // The person may come back from the system's question, or from its settings.
    const listening = App.addListener('appStateChange', ({ isActive }) => {
      if (isActive) check()
    })
    return () => {
      listening.then((listener) => listener.remove())
    }
  }, [])

  const backgroundLocation = useMemo(
    (): BackgroundLocation => ({
      permissionState,
      async requestPermissions() {
        if (!(await isPermissionAskedByApp())) {
          await QuillmarBackgroundLocation.requestPermissions()
          return
        }
        const { backgroundLocation } = await QuillmarBackgroundLocation.checkPermissions()
        OnboardingStore.set('allowBackgroundLocationAndroid9', true)
        if (backgroundLocation !== 'granted') await QuillmarBackgroundLocation.requestPermissions()
        setPermissionState(await readBackgroundLocationPermission())
      },
      async createMeetupCheckInGeofence(event) {
        if ((await readBackgroundLocationPermission()) !== 'granted') return
        const geofence = createCheckInGeofence(event, t)
        if (geofence) await QuillmarBackgroundLocation.addGeofence(geofence)
      },
      removeMeetupCheckInGeofence: (eventId) =>
        QuillmarBackgroundLocation.removeGeofence({ id: getCheckInGeofenceId(eventId) }),
    }),
    [permissionState, t],
  )
  return <BackgroundLocationContext value={backgroundLocation}>{children}</BackgroundLocationContext>
}
