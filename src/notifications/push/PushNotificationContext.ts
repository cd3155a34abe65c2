import { createContext, useContext } from 'react'

export interface PushNotifications {
  /** True until the phone says otherwise. The web and games ask for no such permission, so there it is always true. */
  hasNotificationPermission: boolean
  /** Stops push notifications for the person on this phone. Rejects when the request to the backend fails. */
  unregisterPushNotifications(): Promise<void>
}

export const PushNotificationContext = createContext<PushNotifications>({
  hasNotificationPermission: true,
  unregisterPushNotifications: async () => {},
})

export const usePushNotifications = (): PushNotifications => useContext(PushNotificationContext)
