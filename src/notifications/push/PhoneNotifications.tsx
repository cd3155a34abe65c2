import { App } from '@capacitor/app'
import type { PluginListenerHandle } from '@capacitor/core'
import { LocalNotifications } from '@capacitor/local-notifications'
import { useEffect } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { logError } from '@/core/reporting/logError'
import { useOpenFromOutside } from '@/ui/links/OpenFromOutsideContext'
import { createPushActionHandler } from './createPushActionHandler'
import { PushRouteReporter } from './PushRouteReporter'
import { registerToken } from './pushRegistration'

interface Props {
  userId: string
  onPermission: (isGranted: boolean) => void
}

const report = (action: string) => (error: unknown) =>
  logError(action, 'attachPushListeners', 'PushNotificationProvider', error)

/** Asks the phone for its push token, which arrives with the "registration" event. */
const register = () => QuillmarPushNotifications.register().catch(report('register'))

/** Registers the phone for push notifications and handles taps on them, while somebody is signed in. */
export default function PhoneNotifications({ userId, onPermission }: Props) {
  const environment = useRelayEnvironment()
  const openFromOutside = useOpenFromOutside()
  const { hasPermission, requestPermission } = useAppPermissions()

  useEffect(() => {
    const handler = createPushActionHandler(environment, openFromOutside)
    const listen = () => [
      QuillmarPushNotifications.addListener('registration', ({ value }) => {
        void registerToken(environment, userId, value)
      }),
      QuillmarPushNotifications.addListener('registrationError', (error) => console.warn(error)),
      QuillmarPushNotifications.addListener(
        'pushNotificationActionPerformed',
        ({ actionId, notification }) => {
          if (actionId !== 'dismiss') handler.handlePushAction(notification.data)
        },
      ),
      LocalNotifications.addListener('localNotificationActionPerformed', ({ actionId, notification }) => {
        if (actionId !== 'dismiss') handler.handleLocalAction(notification.extra)
      }),
    ]

    let hasLeft = false
    let listening: Promise<PluginListenerHandle>[] = []
    const start = async () => {
      await QuillmarPushNotifications.setCurrentUserId({ userId }).catch(report('setCurrentUserId'))
      const isGranted = await hasPermission('notifications', true)
      if (hasLeft) return
      onPermission(isGranted)
      listening = listen()
      for (const subscription of listening) subscription.catch(report('addListener'))
      if (!isGranted && (await requestPermission('notifications')) !== 'granted') return
      onPermission(true)
      await register()
    }
    void start()
    return () => {
      hasLeft = true
      for (const subscription of listening) subscription.then((handle) => handle.remove()).catch(() => {})
    }
  }, [environment, userId, openFromOutside, hasPermission, requestPermission, onPermission])

  useEffect(() => {
    // The person may come back from the phone's settings, or the last registration may have failed.
    const listening = App.addListener('appStateChange', async ({ isActive }) => {
      if (!isActive) return
      const isGranted = await hasPermission('notifications', true)
      onPermission(isGranted)
      if (isGranted) await register()
    })
    return () => {
      listening.then((listener) => listener.remove())
    }
  }, [hasPermission, onPermission])

  return <PushRouteReporter />
}
