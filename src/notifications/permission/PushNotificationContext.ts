import { createContext, useContext } from 'react'

interface PushNotifications {
  /** Yes on the web and inside games, where there is no such question, and until the phone says otherwise. */
  hasNotificationPermission: boolean
}

export const PushNotificationContext = createContext<PushNotifications>({ hasNotificationPermission: true })

/** Whether the system lets the app notify the person. */
export const usePushNotifications = (): PushNotifications => useContext(PushNotificationContext)
