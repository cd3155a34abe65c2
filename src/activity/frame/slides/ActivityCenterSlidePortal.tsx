import { type ReactNode, useContext, useEffect } from 'react'
import { createPortal } from 'react-dom'
import type { ActivityCenterSlideId } from './ActivityCenterSlideId'
import { useActivityCenterView } from './ActivityCenterViewContext'
import { SlideElementsContext } from './SlideElementsContext'

interface Props {
  slideId: ActivityCenterSlideId
  children: ReactNode
}

/** Draws its children in a slide while that is open. When it unmounts, it closes the slide, which would be empty. */
export function ActivityCenterSlidePortal({ slideId, children }: Props) {
  const { hideView } = useActivityCenterView()
  useEffect(() => () => hideView(slideId), [hideView, slideId])
  const element = useContext(SlideElementsContext)[slideId]
  return element && createPortal(children, element)
}
