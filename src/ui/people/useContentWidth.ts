import { throttle } from 'es-toolkit'
import { type RefObject, useEffect, useState } from 'react'

/** An element's inner width in px, 0 until it is known. While its page is hidden it keeps the last one. */
export function useContentWidth(element: RefObject<HTMLElement | null>): number {
  const [width, setWidth] = useState(0)

  useEffect(() => {
    let frame = 0
    const apply = throttle((measured: number) => {
      frame = requestAnimationFrame(() => setWidth(measured))
    }, 100)
    const observer = new ResizeObserver(([entry]) => {
      if (entry?.contentRect.width) apply(entry.contentRect.width)
    })
    observer.observe(element.current!)
    return () => {
      observer.disconnect()
      apply.cancel()
      cancelAnimationFrame(frame)
    }
  }, [element])

  return width
}
