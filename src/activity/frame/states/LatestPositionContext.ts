import { createContext, type RefObject } from 'react'
import type { LatLng } from '@/core/geo/LatLng'

/**
 * Where the list was last asked about. Its next channel begins there, so that one that was seen before shows at once.
 * Without it, each gate finds the position anew.
 */
export const LatestPositionContext = createContext<RefObject<LatLng | undefined> | null>(null)
