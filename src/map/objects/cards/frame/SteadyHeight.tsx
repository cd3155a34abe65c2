import { type PropsWithChildren, type RefObject, useEffect, useRef, useState } from 'react'
import styles from './SteadyHeight.module.css'

/** Most cards come sooner. */
const SHRINK_DELAY_MS = 500

interface Props extends PropsWithChildren {
  ref?: RefObject<HTMLDivElement | null>
}

/**
 * For cards that follow one another. What lies above them moves smoothly to the height of the next one, and stays where it
 * is while a lower placeholder is there only for a moment.
 */
export function SteadyHeight({ ref, children }: Props) {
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
