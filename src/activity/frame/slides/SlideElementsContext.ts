import { createContext } from 'react'
import type { ActivityCenterSlideId } from './ActivityCenterSlideId'

/** The elements of open slides, for sections to draw into. A closing slide stays here until its animation has ended. */
export type SlideElements = Partial<Record<ActivityCenterSlideId, HTMLElement>>

export const SlideElementsContext = createContext<SlideElements>({})
