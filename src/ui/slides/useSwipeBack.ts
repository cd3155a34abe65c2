import type { RefObject } from 'react'
import { usePan } from '../gestures/usePan'
import { isForContent } from './isForContent'
import type { SlideStage } from './SlideStage'
import type { UINavOptions } from './UINav'
import { useUINav } from './UINavContext'

/** How far a finger has to push a slide to close it. Its speed doesn't count. */
const CLOSING_DISTANCE_PX = 100

interface Options {
  isEnabled: boolean
  stage: SlideStage
  options: UINavOptions
}

/** Lets a finger push the top slide back to the right. */
export function useSwipeBack(slide: RefObject<HTMLElement | null>, { isEnabled, stage, options }: Options) {
  const { activeSlide, hideLastSlide, animationSpringConfig } = useUINav()
  usePan(slide, {
    gestureName: 'ui-nav-slide-gesture',
    direction: 'x',
    isEnabled,
    onStart({ event }) {
      if (isForContent(event, slide.current!)) return false
      options.onSwipeBackStart?.(activeSlide!)
      stage.catch()
    },
    onMove: ({ deltaX }) => stage.drag(deltaX),
    onEnd({ deltaX }) {
      if (deltaX <= CLOSING_DISTANCE_PX) return stage.settle(animationSpringConfig)
      hideLastSlide()
      options.onSwipeBackEnd?.(activeSlide!)
    },
  })
}
