import { registerPlugin } from '@capacitor/core'
import { isStandalone } from '@/core/platform/platform'

interface Impact {
  style: 'LIGHT' | 'MEDIUM' | 'HEAVY'
}

interface Notification {
  type: 'SUCCESS' | 'WARNING' | 'ERROR'
}

interface HapticsPlugin {
  impact(impact: Impact): Promise<void>
  notification(notification: Notification): Promise<void>
}

/** Older versions of the app have none, so that every call may fail. */
const Haptics = registerPlugin<HapticsPlugin>('Haptics')

/** A tap that the hand feels, in the phone app alone. */
export function hapticImpact(style: Impact['style']): void {
  if (isStandalone) Haptics.impact({ style }).catch(() => {})
}

/** Lets the hand feel how something has ended, in the phone app alone. */
export function hapticNotification(type: Notification['type']): void {
  if (isStandalone) Haptics.notification({ type }).catch(() => {})
}
