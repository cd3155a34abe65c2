import { createContext, type ReactNode, type RefObject, useContext } from 'react'
import { NAV_SPRING_CONFIG, type SpringConfig } from '../motion/springs'
import type { LayerSpring } from './LayerSpring'
import type { UINavSlideStack } from './useUINavSlideStack'

export interface UINavContextValue
  extends Pick<
    UINavSlideStack,
    | '_slideStack'
    | 'activeSlide'
    | 'isSlideInStack'
    | 'showSlide'
    | 'hideSlide'
    | 'hideSlides'
    | 'hideLastSlide'
  > {
  renderSlides: () => ReactNode
  /** The element that holds all layers: as wide as the navigator. */
  rootRef: RefObject<HTMLDivElement | null>
  /** Moves the content beneath the slides. */
  outletSpringRef: RefObject<LayerSpring | null>
  animationSpringConfig: SpringConfig
}

const doNothing = () => {}

export const UINavContext = createContext<UINavContextValue>({
  _slideStack: [],
  activeSlide: null,
  isSlideInStack: () => false,
  showSlide: doNothing,
  hideSlide: doNothing,
  hideSlides: doNothing,
  hideLastSlide: doNothing,
  renderSlides: () => null,
  rootRef: { current: null },
  outletSpringRef: { current: null },
  animationSpringConfig: NAV_SPRING_CONFIG,
})

/** Returns the slide navigator around a component. */
export const useUINav = (): UINavContextValue => useContext(UINavContext)
