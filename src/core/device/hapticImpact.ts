import { isStandalone } from '../platform/platform'
import { Haptics, type HapticsPlugin } from './Haptics'

/** A tap that the hand feels, in the phone app alone. */
export function hapticImpact(style: Parameters<HapticsPlugin['impact']>[0]['style']): void {
  // Older versions of the app have none.
  if (isStandalone) Haptics.impact({ style }).catch(() => {})
}
