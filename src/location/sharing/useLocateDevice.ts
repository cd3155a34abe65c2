import { useCallback } from 'react'
import { TimeMs } from '@/core/time/TimeMs'
import { FRESH_POSITION_OPTIONS, useCurrentLocation } from '../position/CurrentLocationContext'

export const LOCATE_INTERVAL_MS = 5 * TimeMs.SECOND

/** For maps that show people: returns a function that asks for a fresh position and sends it to the backend. */
export function useLocateDevice() {
  const { getCurrentPosition } = useCurrentLocation()
  return useCallback(() => getCurrentPosition(FRESH_POSITION_OPTIONS), [getCurrentPosition])
}
