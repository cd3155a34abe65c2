import { useLayoutEffect, useRef, useState } from 'react'
import {
  compareStacks,
  getSlideBehind,
  getTop,
  isInStack,
  type SlideChanges,
  type SlideStack,
  withoutSlides,
  withSlideOnTop,
} from './slideStack'

export interface UINavSlideStackState {
  _slideStack: SlideStack
  /** The top slide. */
  activeSlide: string | null
  slideBehind: string | null
  /** What the latest change has opened and closed. Empty again once all slides have stopped moving. */
  lastSlideChanges: SlideChanges
}

const NO_CHANGES = compareStacks([], [])

const toState = (stack: SlideStack, lastSlideChanges: SlideChanges): UINavSlideStackState => ({
  _slideStack: stack,
  activeSlide: getTop(stack),
  slideBehind: getSlideBehind(stack),
  lastSlideChanges,
})

interface Options {
  /** Called with the top slide, or null, on every change of the stack, even if the top slide stays the same. */
  onSlideStackChanged?: (activeSlide: string | null) => void
}

/** Keeps the stack outside of React's state: several operations can follow each other before the next render. */
function createOperations(
  draw: (state: UINavSlideStackState) => void,
  onSlideStackChanged: NonNullable<Options['onSlideStackChanged']>,
) {
  let stack: SlideStack = []
  let changes = NO_CHANGES
  const write = (next: SlideStack) => {
    changes = compareStacks(stack, next)
    stack = next
    draw(toState(stack, changes))
    onSlideStackChanged(getTop(stack))
  }

  const isSlideInStack = (id: string) => isInStack(stack, id)
  const hideSlides = (ids: readonly string[]) => write(withoutSlides(stack, ids))
  const hideSlide = (id: string) => {
    if (isSlideInStack(id)) hideSlides([id])
  }
  return {
    isSlideInStack,
    /** The slide's position from the bottom, or -1. */
    getIndexOfSlideInStack: (id: string) => stack.findIndex(({ slideId }) => slideId === id),
    /** Opens a slide, or brings it to the top. */
    showSlide: (id: string) => write(withSlideOnTop(stack, id)),
    hideSlide,
    hideSlides,
    hideLastSlide() {
      const top = getTop(stack)
      if (top !== null) hideSlide(top)
    },
    keepOnlyValidSlides(ids: readonly string[]) {
      const gone = stack.map(({ slideId }) => slideId).filter((id) => !ids.includes(id))
      if (gone.length) hideSlides(gone)
    },
    clearSlideChanges() {
      if (changes === NO_CHANGES) return
      changes = NO_CHANGES
      draw(toState(stack, changes))
    },
  }
}

export type UINavSlideStack = UINavSlideStackState & ReturnType<typeof createOperations>

/** Keeps track of the open slides. The operations are always the same functions. */
export function useUINavSlideStack({ onSlideStackChanged }: Options = {}): UINavSlideStack {
  const [state, setState] = useState(() => toState([], NO_CHANGES))
  const announce = useRef(onSlideStackChanged)
  useLayoutEffect(() => {
    announce.current = onSlideStackChanged
  })
  const [operations] = useState(() => createOperations(setState, (top) => announce.current?.(top)))
  return { ...state, ...operations }
}
