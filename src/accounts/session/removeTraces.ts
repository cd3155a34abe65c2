import { LocalNotifications } from '@capacitor/local-notifications'
import { HiddenContentStore } from '@/chat/core/row/HiddenContentStore'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { isStandalone } from '@/core/platform/platform'
import { TextChannelStore } from '@/core/storage/TextChannelStore'

/**
 * Removes what would tell the next person on the device about the last one: what they have reported or hidden, the
 * notifications on the phone's screen, and the number on the app's icon.
 */
export async function removeTraces(): Promise<void> {
  TextChannelStore.clear()
  HiddenContentStore.clear()
  if (!isStandalone) return
  await Promise.all([
    LocalNotifications.removeAllDeliveredNotifications(),
    QuillmarPushNotifications.setBadgeCount({ count: 0 }),
  ])
}
