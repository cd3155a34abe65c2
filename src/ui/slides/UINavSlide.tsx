import type { ReactNode } from 'react'
import type { UINavControls } from './UINavContext'

export interface UINavSlideProps {
  slideId: string
  /** The slide has slid in. */
  onOpen?: (nav: UINavControls) => void
  /** The slide has slid out. */
  onHidden?: (nav: UINavControls) => void
  contentShouldBeRenderedWhileClosed?: boolean
  /** Whether a finger can push the slide back. The navigator says it for all. */
  gestureEnabled?: boolean
  children: (nav: UINavControls) => ReactNode
}

/** Describes a slide to the `UINav` around. It draws nothing by itself. */
export const UINavSlide = (_: UINavSlideProps): ReactNode => null
