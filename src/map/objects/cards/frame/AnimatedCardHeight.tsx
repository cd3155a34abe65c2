import { type PropsWithChildren, type RefObject, useEffect, useRef, useState } from 'react'
import styles from './AnimatedCardHeight.module.css'

/** Most cards load within this time, so their shorter placeholders don't change the height. */
const SHRINK_DELAY_MS = 500

interface Props extends PropsWithChildren {
  ref?: RefObject<HTMLDivElement | null>
}

/**
 * Animates the change of height from one card to the next, so that the controls above don't jump. A shorter placeholder
 * that only shows for a moment changes nothing.
 */
export function AnimatedCardHeight({ ref, children }: Props) {
  const content = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState<number>()
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    let shown = 0
    const show = (height: number) => {
      shown = height
      setHeight(height)
    }
    const observer = new ResizeObserver(([entry]) => {
      const { height } = entry!.contentRect
      clearTimeout(timer)
      if (height >= shown) show(height)
      else timer = setTimeout(show, SHRINK_DELAY_MS, height)
    })
    observer.observe(content.current!)
    return () => {
      observer.disconnect()
      clearTimeout(timer)
    }
  }, [])
  return (
    <div ref={ref} tabIndex={-1} className={styles.place} style={{ height }}>
      <div ref={content} className={styles.content}>
        {children}
      </div>
    </div>
  )
}
