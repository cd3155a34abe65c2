import { useMemo, useRef, useState } from 'react'
import {
  compareStacks,
  getTop,
  isInStack,
  isSameStack,
  NO_CHANGES,
  type SlideStack,
  withoutSlides,
  withSlideOnTop,
} from './slideStack'

interface Options {
  /** Told the top slide, or null, whenever the stack is written, also to the same. */
  onSlideStackChanged?: (activeSlide: string | null) => void
}

/** Keeps which slides are open. Each operation goes by what the one before has left, drawn or not. */
export function useUINavSlideStack({ onSlideStackChanged }: Options) {
  const [stack, setStack] = useState<SlideStack>([])
  const latest = useRef(stack)
  const lastSlideChanges = useRef(NO_CHANGES)
  const announce = useRef(onSlideStackChanged)
  announce.current = onSlideStackChanged

  const operations = useMemo(() => {
    const write = (next: SlideStack) => {
      lastSlideChanges.current = compareStacks(latest.current, next)
      if (!isSameStack(latest.current, next)) {
        latest.current = next
        setStack(next)
      }
      announce.current?.(getTop(next))
    }
    const hideSlides = (ids: readonly string[]) => write(withoutSlides(latest.current, ids))
    const hideSlide = (id: string) => {
      if (isInStack(latest.current, id)) hideSlides([id])
    }
    return {
      showSlide: (id: string) => write(withSlideOnTop(latest.current, id)),
      hideSlides,
      hideSlide,
      hideLastSlide() {
        const top = getTop(latest.current)
        if (top !== null) hideSlide(top)
      },
      keepOnlyValidSlides(ids: readonly string[]) {
        const gone = latest.current.map(({ slideId }) => slideId).filter((id) => !ids.includes(id))
        if (gone.length) hideSlides(gone)
      },
      clearSlideChanges() {
        lastSlideChanges.current = NO_CHANGES
      },
    }
  }, [])

  return { stack, lastSlideChanges, operations }
}
