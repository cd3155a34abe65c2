import { useCallback } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import { useCurrentLocation } from '../position/CurrentLocationContext'

export const LOCATE_INTERVAL_MS = 5 * TimeMs.SECOND

const FRESH_POSITION_OPTIONS = { maximumAge: 0, timeout: LOCATE_INTERVAL_MS, enableHighAccuracy: true }

/** Gives the function by which a map that shows who is where finds the device anew, and tells the backend. */
export function useLocateDevice() {
  const { getCurrentPosition } = useCurrentLocation()
  return useCallback(() => getCurrentPosition(FRESH_POSITION_OPTIONS), [getCurrentPosition])
}
