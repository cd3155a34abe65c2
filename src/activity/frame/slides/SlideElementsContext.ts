import { createContext } from 'react'
import type { ActivityCenterSlideId } from './ActivityCenterSlideId'

/** The open slides that sections draw in. One that closes is there until it has gone. */
export type SlideElements = Partial<Record<ActivityCenterSlideId, HTMLElement>>

export const SlideElementsContext = createContext<SlideElements>({})
