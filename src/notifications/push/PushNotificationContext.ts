import { createContext, useContext } from 'react'

export interface PushNotifications {
  /** True until the phone says otherwise. The web and games ask for no such permission, so there it is always true. */
  hasNotificationPermission: boolean
}

export const PushNotificationContext = createContext<PushNotifications>({
  hasNotificationPermission: true,
})

export const usePushNotifications = (): PushNotifications => useContext(PushNotificationContext)
