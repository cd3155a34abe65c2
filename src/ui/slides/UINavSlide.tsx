import type { ReactNode } from 'react'
import { UINavConsumer } from './UINavConsumer'
import type { UINavContextValue } from './UINavContext'
import type { UINavSlideStackState } from './useUINavSlideStack'

export interface UINavSlideProps {
  /** Unique in its navigator. */
  slideId: string
  children: (nav: UINavContextValue) => ReactNode
  /** Called when the slide has come in. */
  onOpen?: (stack: UINavSlideStackState) => void
  /** Called when it has gone. */
  onHidden?: (stack: UINavSlideStackState) => void
  /** Keeps the closed slide's content mounted, with all that was typed, scrolled and loaded in it. */
  contentShouldBeRenderedWhileClosed?: boolean
  /** The id of another slide: while that one is open, this one's content stays mounted in the same way. */
  keptWith?: string
  /** A swipe to the right closes it. Without this, the navigator decides. */
  gestureEnabled?: boolean
  /** For a slide that is in the address: the browser's back button then changes the address and closes the slide. */
  followsAddress?: boolean
}

/** A page that can be opened over the content of its `UINav`. */
export const UINavSlide = ({ children }: UINavSlideProps) => <UINavConsumer>{children}</UINavConsumer>
