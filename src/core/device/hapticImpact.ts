import { isStandalone } from '../platform/platform'
import { Haptics, type HapticsPlugin } from './Haptics'

/** A short vibration, in the phone app only. */
export function hapticImpact(style: Parameters<HapticsPlugin['impact']>[0]['style']): void {
  // Older versions of the phone app have no haptics plugin.
  if (isStandalone) Haptics.impact({ style }).catch(() => {})
}
