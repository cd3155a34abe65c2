import { LocalNotifications } from '@capacitor/local-notifications'
import { QuillmarPushNotifications } from '@/core/device/QuillmarPushNotifications'
import { isStandalone } from '@/core/platform/platform'
import { TextChannelStore } from '@/core/storage/TextChannelStore'

/**
 * Removes what would tell the next person on the device about the last one: the channels that they have reported, the
 * notifications on the phone's screen, and the number on the app's icon.
 */
export async function removeTraces(): Promise<void> {
  TextChannelStore.clear()
  if (!isStandalone) return
  await Promise.all([
    LocalNotifications.removeAllDeliveredNotifications(),
    QuillmarPushNotifications.setBadgeCount({ count: 0 }),
  ])
}
