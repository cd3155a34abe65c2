import { type RefObject, startTransition, useCallback, useEffect, useRef, useState } from 'react'
import { prefersReducedMotion } from '@/ui/motion/motion'
import { getScrollParent } from '@/ui/viewport/getScrollParent'

/** How long the list may still change once it is drawn: a thread comes into view, or the keyboard opens. */
const SETTLING_MS = 1000

/** Returns a function that scrolls a comment, or a reply in the last opened thread, to the middle of the list. */
export function useScrollToComment(list: RefObject<HTMLElement | null>) {
  const stop = useRef(() => {})
  useEffect(() => () => stop.current(), [])
  /** Ends the latest scrolling, once its comment has been drawn. */
  const [end, setEnd] = useState(() => () => {})
  useEffect(() => {
    const timer = setTimeout(end, SETTLING_MS)
    return () => clearTimeout(timer)
  }, [end])
  /** The last thread's wrapper in the list. Very far from the view, even that is removed, until `back` scrolls there. */
  const thread = useRef<{ box: Element; back: () => void }>(null)

  return useCallback(
    (id: string, isReply = false) => {
      stop.current()
      const frame = list.current
      if (!frame) return
      const show = () => {
        const row = frame.querySelector(`[data-comment-id="${CSS.escape(id)}"]`)
        const known = isReply ? thread.current : null
        if (!row && known?.box.isConnected === false) return known.back()
        const target = row ?? known?.box
        const distance = (target?.getBoundingClientRect().top ?? 0) - frame.getBoundingClientRect().top
        // Over a long distance, comments come into view and grow, which would interrupt smooth scrolling.
        const isFar = Math.abs(distance) > 2 * frame.clientHeight
        const behavior = isFar || prefersReducedMotion() ? 'instant' : 'smooth'
        const view = getScrollParent(target)
        const place = (view?.scrollTop ?? 0) + distance
        target?.scrollIntoView({ behavior, block: 'center' })
        if (!row) return
        thread.current = { box: row.parentElement!, back: () => view?.scrollTo(0, place) }
        drawing.disconnect()
      }
      const drawing = new MutationObserver(show)
      drawing.observe(frame, { childList: true, subtree: true })
      // A ResizeObserver also calls back once at the start, after the layout.
      const sizing = new ResizeObserver(show)
      sizing.observe(frame)
      const stopThis = () => {
        drawing.disconnect()
        sizing.disconnect()
      }
      stop.current = stopThis
      // The list draws a new comment in a transition, which takes seconds on a slow phone. This one ends no earlier.
      startTransition(() => setEnd(() => stopThis))
    },
    [list],
  )
}
