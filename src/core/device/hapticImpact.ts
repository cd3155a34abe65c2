import { registerPlugin } from '@capacitor/core'
import { isStandalone } from '@/core/platform/platform'

interface Impact {
  style: 'LIGHT' | 'MEDIUM' | 'HEAVY'
}

const Haptics = registerPlugin<{ impact(impact: Impact): Promise<void> }>('Haptics')

/** A tap that the hand feels, in the phone app alone. */
export function hapticImpact(style: Impact['style']): void {
  // Older versions of the app have none.
  if (isStandalone) Haptics.impact({ style }).catch(() => {})
}
