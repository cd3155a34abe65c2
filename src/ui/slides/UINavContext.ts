import { createContext, useContext } from 'react'
import { getTop, isInStack, type SlideStack } from './slideStack'

export interface UINavControls {
  _slideStack: SlideStack
  /** The id of the top slide. */
  activeSlide: string | null
  isSlideInStack(id: string): boolean
  /** Opens a slide, or brings it to the top. An id that no slide has does nothing. */
  showSlide(id: string): void
  hideSlide(id: string): void
  hideSlides(ids: readonly string[]): void
  hideLastSlide(): void
}

type Operations = Omit<UINavControls, '_slideStack' | 'activeSlide' | 'isSlideInStack'>

export const createControls = (stack: SlideStack, operations: Operations): UINavControls => ({
  ...operations,
  _slideStack: stack,
  activeSlide: getTop(stack),
  isSlideInStack: (id) => isInStack(stack, id),
})

const doNothing = () => {}

export const UINavContext = createContext(
  createControls([], {
    showSlide: doNothing,
    hideSlide: doNothing,
    hideSlides: doNothing,
    hideLastSlide: doNothing,
  }),
)

/** The nearest slide navigator around a component. */
export const useUINav = (): UINavControls => useContext(UINavContext)
