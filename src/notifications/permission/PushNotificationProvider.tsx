import { App } from '@capacitor/app'
import { type PropsWithChildren, useEffect, useMemo, useState } from 'react'
import { useAppPermissions } from '@/core/device/AppPermissionContext'
import { isWebOrEmbedded } from '@/core/platform/platform'
import { PushNotificationContext } from './PushNotificationContext'

export function PushNotificationProvider({ children }: PropsWithChildren) {
  const { hasPermission } = useAppPermissions()
  const [hasNotificationPermission, setHasNotificationPermission] = useState(true)

  useEffect(() => {
    if (!isWebOrEmbedded) hasPermission('notifications', true).then(setHasNotificationPermission)
  }, [hasPermission])

  useEffect(() => {
    if (hasNotificationPermission) return
    // The person may come back from the system's settings.
    const listening = App.addListener('appStateChange', ({ isActive }) => {
      if (isActive) hasPermission('notifications', true).then(setHasNotificationPermission)
    })
    return () => {
      listening.then((listener) => listener.remove())
    }
  }, [hasNotificationPermission, hasPermission])

  const notifications = useMemo(() => ({ hasNotificationPermission }), [hasNotificationPermission])
  return <PushNotificationContext value={notifications}>{children}</PushNotificationContext>
}
