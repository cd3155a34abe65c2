import { type PropsWithChildren, useMemo, useState } from 'react'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { isStandalone } from '@/core/platform/platform'
import { afterFirstPaint } from '@/core/reporting/afterFirstPaint'
import { OnboardingStore } from '@/core/storage/OnboardingStore'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import {
  type BackgroundLocation,
  BackgroundLocationContext,
  type BackgroundLocationPermissionState,
} from './BackgroundLocationContext'
import { isPermissionAskedByApp } from './isPermissionAskedByApp'
import { readBackgroundLocationPermission } from './readBackgroundLocationPermission'

const BackgroundListener = lazyPart(async () => {
  await afterFirstPaint()
  return import('./BackgroundListener')
})
const loadReminders = async () => (await import('./meetupReminders')).meetupReminders

function PhoneBackgroundLocationProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  const [permissionState, setPermissionState] = useState<BackgroundLocationPermissionState>('granted')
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
      createMeetupCheckInGeofence: async (event) => (await loadReminders()).add(event, t),
      removeMeetupCheckInGeofence: async (eventId) => (await loadReminders()).remove(eventId),
      updatePreferences: async (preferences) => (await loadReminders()).updatePreferences(preferences),
    }),
    [permissionState, t],
  )
  return (
    <BackgroundLocationContext value={backgroundLocation}>
      <UIErrorBoundarySilent>
        <BackgroundListener onPermission={setPermissionState} />
      </UIErrorBoundarySilent>
      {children}
    </BackgroundLocationContext>
  )
}

/** What the phone app does with its location while it is closed. */
export const BackgroundLocationProvider = ({ children }: PropsWithChildren) =>
  isStandalone ? <PhoneBackgroundLocationProvider>{children}</PhoneBackgroundLocationProvider> : children
