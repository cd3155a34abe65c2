import { isStandalone } from '../platform/platform'
import { Haptics } from './Haptics'

/** Lets the hand feel that something has worked, in the phone app alone. */
export function hapticNotification(): void {
  // Older versions of the app have none.
  if (isStandalone) Haptics.notification({ type: 'SUCCESS' }).catch(() => {})
}
