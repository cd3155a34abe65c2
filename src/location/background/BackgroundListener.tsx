import { App } from '@capacitor/app'
import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { QuillmarBackgroundLocation } from '@/core/device/QuillmarBackgroundLocation'
import { nextNetworkRecovery } from '@/core/http/networkRecoveries'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import type { BackgroundLocationPermissionState } from './BackgroundLocationContext'
import { meetupReminders } from './meetupReminders'
import { readBackgroundLocationPermission } from './readBackgroundLocationPermission'
import { startBackgroundListener } from './startBackgroundListener'

interface Props {
  onPermission: (state: BackgroundLocationPermissionState) => void
}

async function listen(isOn: boolean): Promise<void> {
  const method = isOn ? 'startListener' : 'stopListener'
  try {
    await (isOn ? startBackgroundListener() : QuillmarBackgroundLocation.stopListener())
    console.info(`Successfully ${isOn ? 'started' : 'stopped'} background location listener.`)
  } catch (error) {
    logError(method, method, 'BackgroundLocationProvider', error)
  }
}

/**
 * Has the phone watch its location in the background and remind the person of meetups, for as long as they allow it.
 */
export default function BackgroundListener({ onPermission }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()

  useEffect(() => {
    let isListening = false
    const followPermission = async () => {
      const permission = await readBackgroundLocationPermission()
      onPermission(permission)
      const isAllowed = permission === 'granted'
      if (isAllowed === isListening) return
      isListening = isAllowed
      await listen(isAllowed)
    }

    let isGone = false
    const setUpReminders = (): Promise<void> =>
      meetupReminders.setUp(environment, t).catch(async () => {
        await nextNetworkRecovery()
        if (!isGone) await setUpReminders()
      })
    const start = async () => {
      await followPermission()
      if (isListening) await setUpReminders()
      else console.info('Did not start background location listener - permission not granted')
    }
    // If the phone does not answer, the permission stays as it was.
    start().catch(() => {})
    // The person may come back from the system's question, or from its settings.
    const comeBack = async () => {
      await followPermission()
      if (isListening) await meetupReminders.setUp(environment, t, true)
    }
    const subscription = App.addListener('appStateChange', ({ isActive }) => {
      if (isActive) comeBack().catch(() => {})
    })
    return () => {
      isGone = true
      subscription.then((listener) => listener.remove())
    }
  }, [environment, t, onPermission])
  return null
}
