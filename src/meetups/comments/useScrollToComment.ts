import { type RefObject, useCallback, useEffect, useRef } from 'react'
import { isStill } from '@/ui/motion/motion'

/** A new comment is drawn a moment after it has been sent. */
const PATIENCE_MS = 1000

/** Gives the function that brings a comment into the middle of the list. */
export function useScrollToComment(list: RefObject<HTMLElement | null>) {
  const stopWaiting = useRef(() => {})
  useEffect(() => () => stopWaiting.current(), [])

  return useCallback(
    (id: string) => {
      stopWaiting.current()
      const show = () => {
        const row = list.current?.querySelector(`[data-comment-id="${CSS.escape(id)}"]`)
        row?.scrollIntoView({ behavior: isStill() ? 'instant' : 'smooth', block: 'center' })
        if (row) stopWaiting.current()
      }
      const observer = new MutationObserver(show)
      const timer = setTimeout(() => observer.disconnect(), PATIENCE_MS)
      stopWaiting.current = () => {
        clearTimeout(timer)
        observer.disconnect()
      }
      if (list.current) observer.observe(list.current, { childList: true, subtree: true })
      show()
    },
    [list],
  )
}
