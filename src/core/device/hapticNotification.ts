import { isStandalone } from '../platform/platform'
import { Haptics } from './Haptics'

/** Vibrates to say that something has worked, in the phone app only. */
export function hapticNotification(): void {
  // Older versions of the phone app have no haptics plugin.
  if (isStandalone) Haptics.notification({ type: 'SUCCESS' }).catch(() => {})
}
