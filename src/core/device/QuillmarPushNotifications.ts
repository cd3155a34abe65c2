import { type PermissionState, type PluginListenerHandle, registerPlugin } from '@capacitor/core'

export interface PushNotification {
  title?: string
  body?: string
  data: Record<string, string>
}

export interface QuillmarPushNotificationsPlugin {
  /** Asks for a device token. It comes as the event "registration". */
  register(): Promise<void>
  checkPermissions(): Promise<{ receive: PermissionState }>
  requestPermissions(): Promise<{ receive: PermissionState }>
  openDeviceSettings(): Promise<void>
  setCurrentUserId(options: { userId: string }): Promise<void>
  setCurrentRoute(options: { pathname: string; search: string }): Promise<void>
  setBadgeCount(options: { count: number }): Promise<void>

  addListener(
    event: 'registration',
    listener: (token: { value: string }) => void,
  ): Promise<PluginListenerHandle>
  addListener(event: 'registrationError', listener: (error: unknown) => void): Promise<PluginListenerHandle>
  addListener(
    event: 'pushNotificationReceived',
    listener: (notification: PushNotification) => void,
  ): Promise<PluginListenerHandle>
  addListener(
    event: 'pushNotificationActionPerformed',
    listener: (action: { actionId: string; notification: PushNotification }) => void,
  ): Promise<PluginListenerHandle>
}

export const QuillmarPushNotifications = registerPlugin<QuillmarPushNotificationsPlugin>(
  'QuillmarPushNotifications',
  {
    web: async () => {
      const { QuillmarPushNotificationsWeb } = await import('./QuillmarPushNotificationsWeb')
      return new QuillmarPushNotificationsWeb()
    },
  },
)
