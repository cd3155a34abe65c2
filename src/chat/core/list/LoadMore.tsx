import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useNetworkReturns } from '@/core/http/useNetworkReturns'
import { TimeMs } from '@/core/time/TimeMs'
import styles from './MessageViewport.module.css'

/** How far beyond the edge of the view it is already wanted, in pixels. */
const MARGIN_PX = 500
const RETRY_MS = 3 * TimeMs.SECOND

interface Props {
  viewport: RefObject<HTMLElement | null>
  /** Rejects when the messages can't be loaded. As long as this is near, it is asked again. */
  load: () => Promise<void>
}

/** Stands where more messages are to come, and loads them when it is near. With a key for each page, it asks for the next. */
export function LoadMore({ viewport, load }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const [failures, setFailures] = useState(0)
  const networkReturns = useNetworkReturns()
  const loadNow = useEffectEvent(() => load().catch(() => setFailures((count) => count + 1)))

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a failure, and when the network is back, it looks anew
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined
    const observer = new IntersectionObserver(
      (entries) => {
        clearTimeout(timer)
        if (entries.at(-1)!.isIntersecting) timer = setTimeout(loadNow, failures ? RETRY_MS : 0)
      },
      { root: viewport.current, rootMargin: `${MARGIN_PX}px 0px` },
    )
    observer.observe(box.current!)
    return () => {
      clearTimeout(timer)
      observer.disconnect()
    }
  }, [viewport, failures, networkReturns])
  return <div ref={box} className={styles.more} aria-hidden />
}
