import { WebPlugin } from '@capacitor/core'
import type { QuillmarPushNotificationsPlugin } from './QuillmarPushNotifications'

/** Browsers and games get no push notifications. They report them as allowed, so that nobody is asked. */
export class QuillmarPushNotificationsWeb extends WebPlugin implements QuillmarPushNotificationsPlugin {
  async register() {}
  async checkPermissions() {
    return { receive: 'granted' } as const
  }
  async requestPermissions() {
    return { receive: 'granted' } as const
  }
  async openDeviceSettings() {}
  async setCurrentUserId() {}
  async setCurrentRoute() {}
  async setBadgeCount() {}
}
