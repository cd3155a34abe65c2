/** The events that the phone sends to the app, by plugin and event name. */
export interface PhoneEvents {
  'App.appStateChange': { isActive: boolean }
  /** What a plugin has answered after the phone had closed the app. Without `data`, it has failed. */
  'App.appRestoredResult': { pluginId: string; methodName: string; success: boolean; data?: object }
  'App.appUrlOpen': { url: string }
  'App.backButton': { canGoBack: boolean }
  'App.pause': undefined
  'App.resume': undefined
  /** `deep_link_sub1` is query text in base64, such as "g=MRL". */
  'AppsFlyerPlugin.udl_callback': { status: 'FOUND' | 'NOT_FOUND'; deepLink?: { deep_link_sub1: string } }
  /** The picture as a data address. */
  'ImageShare.onImageShareReceived': { dataUri: string }
  'Keyboard.keyboardWillShow': { keyboardHeight: number }
  'Keyboard.keyboardDidShow': { keyboardHeight: number }
  'Keyboard.keyboardWillHide': undefined
  'Keyboard.keyboardDidHide': undefined
  'LocalNotifications.localNotificationActionPerformed': NotificationTap
  'Network.networkStatusChange': { connected: boolean; connectionType: string }
  'Nfc.onNfcNdefDiscovered': { url: string }
  'QuillmarPushNotifications.registration': { value: string }
  'QuillmarPushNotifications.registrationError': { error: string }
  'QuillmarPushNotifications.pushNotificationReceived': PhoneNotification
  'QuillmarPushNotifications.pushNotificationActionPerformed': NotificationTap
}

export interface PhoneNotification {
  id: string | number
  title?: string
  body?: string
  /** What the backend has sent along. */
  data?: unknown
  /** The same, for a local notification. */
  extra?: unknown
}

interface NotificationTap {
  /** "tap" or "dismiss", or the id of a button. */
  actionId: string
  notification: PhoneNotification
}

/** These events wait for their first listener, since they may be what has started the app. */
export const QUEUED_EVENTS: ReadonlySet<keyof PhoneEvents> = new Set([
  'App.appRestoredResult',
  'App.appUrlOpen',
  'App.backButton',
  'AppsFlyerPlugin.udl_callback',
  'ImageShare.onImageShareReceived',
  'LocalNotifications.localNotificationActionPerformed',
  'Nfc.onNfcNdefDiscovered',
  'QuillmarPushNotifications.registration',
  'QuillmarPushNotifications.registrationError',
  'QuillmarPushNotifications.pushNotificationActionPerformed',
])
