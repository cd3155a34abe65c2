import { useCallback } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import { FRESH_POSITION_OPTIONS, useCurrentLocation } from '../position/CurrentLocationContext'
import { UserLocationStore } from './own-shares/UserLocationStore'

export const LOCATE_INTERVAL_MS = 5 * TimeMs.SECOND

/**
 * For maps that show people: returns a function that asks for a fresh position. It is sent to the backend only while
 * this device shares it. Otherwise, a tablet with such a map open at home would show people there while they share from
 * their phone.
 */
export function useLocateDevice() {
  const { getCurrentPosition } = useCurrentLocation()
  return useCallback(() => {
    const isSharing = Boolean(UserLocationStore.get('shares')?.length)
    return getCurrentPosition(FRESH_POSITION_OPTIONS, { syncToBackend: isSharing })
  }, [getCurrentPosition])
}
