import { createContext, type RefObject } from 'react'
import type { LatLng } from '@/core/geo/LatLng'

/**
 * The position that the list was last loaded for, or is loading for. The next channel uses it too, so that one that was
 * open before shows at once from the store. Without this context, each gate looks up the position again.
 */
export const LatestPositionContext = createContext<RefObject<LatLng | undefined> | null>(null)
