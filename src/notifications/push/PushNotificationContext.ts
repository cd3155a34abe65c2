import { createContext, useContext } from 'react'

export interface PushNotifications {
  /** Yes on the web and inside games, where there is no such question, and until the phone says otherwise. */
  hasNotificationPermission: boolean
  /** The phone no longer hears what is for the person. Rejects when the backend can't be told. */
  unregisterPushNotifications(): Promise<void>
}

export const PushNotificationContext = createContext<PushNotifications>({
  hasNotificationPermission: true,
  unregisterPushNotifications: async () => {},
})

export const usePushNotifications = (): PushNotifications => useContext(PushNotificationContext)
