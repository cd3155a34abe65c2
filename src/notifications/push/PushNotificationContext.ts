import { createContext, useContext } from 'react'

export interface PushNotifications {
  /** True until the phone says otherwise. The web and games have no such permission, so it is always true there. */
  hasNotificationPermission: boolean
}

export const PushNotificationContext = createContext<PushNotifications>({
  hasNotificationPermission: true,
})

export const usePushNotifications = (): PushNotifications => useContext(PushNotificationContext)
