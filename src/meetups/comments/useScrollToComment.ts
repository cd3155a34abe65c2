import { type RefObject, useCallback, useEffect, useRef } from 'react'
import { isStill } from '@/ui/motion/motion'

/** For so long, the list may still change below it: a new comment is drawn, or the keyboard comes up. */
const SETTLING_MS = 1000

/** Gives the function that brings a comment, or a reply in the latest thread, into the middle of the list. */
export function useScrollToComment(list: RefObject<HTMLElement | null>) {
  const stop = useRef(() => {})
  useEffect(() => () => stop.current(), [])
  /** The thread's place in the list, which keeps it while the thread is too far from the view to be drawn. */
  const threadBox = useRef<Element>(null)

  return useCallback(
    (id: string, isReply = false) => {
      stop.current()
      const frame = list.current
      if (!frame) return
      const show = () => {
        const row = frame.querySelector(`[data-comment-id="${CSS.escape(id)}"]`)
        const target = row ?? (isReply ? threadBox.current : null)
        target?.scrollIntoView({ behavior: isStill() ? 'instant' : 'smooth', block: 'center' })
        if (!row) return
        threadBox.current = row.parentElement
        drawing.disconnect()
      }
      const drawing = new MutationObserver(show)
      drawing.observe(frame, { childList: true, subtree: true })
      // It calls for the first time once the page is drawn.
      const sizing = new ResizeObserver(show)
      sizing.observe(frame)
      const timer = setTimeout(() => stop.current(), SETTLING_MS)
      stop.current = () => {
        clearTimeout(timer)
        drawing.disconnect()
        sizing.disconnect()
      }
    },
    [list],
  )
}
