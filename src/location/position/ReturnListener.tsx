import { useIsAppActive } from '@/core/device/useIsAppActive'
import { useOnReturn } from '@/core/state/useOnReturn'
import { TimeMs } from '@/core/time/TimeMs'
import { useCurrentLocation } from './CurrentLocationContext'

/**
 * Looks where people are when they come back to the app. They may have travelled in the meantime, and every distance on
 * screen would be wrong.
 */
export function ReturnListener() {
  const { getKnownPosition, getCurrentPosition } = useCurrentLocation()
  useOnReturn(useIsAppActive(), () => {
    if (!getKnownPosition()) return
    void getCurrentPosition(undefined, { syncToBackend: false, maxAgeMs: TimeMs.MINUTE })
  })
  return null
}
