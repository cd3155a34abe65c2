import { chunk, throttle } from 'es-toolkit'
import { Children, type ReactNode, type RefObject, Suspense, useEffect, useEffectEvent, useRef } from 'react'
import { classNames } from '../classNames'
import styles from './ListViewport.module.css'
import { RowGroup } from './RowGroup'

/** How near to the end, in pixels, somebody wants to see more. */
const NEAR_PX = 100
const SCROLL_INTERVAL_MS = 100
const GROUP_SIZE = 25

interface Props {
  viewport: RefObject<HTMLDivElement | null>
  className?: string
  contentClassName?: string
  onNearEnd: () => void
  /** The rows. */
  children: ReactNode
}

/** The part of a long list that scrolls. Only what is near the view is mounted. */
export function ListViewport({ viewport, className, contentClassName, onNearEnd, children }: Props) {
  const content = useRef<HTMLDivElement>(null)

  const follow = useEffectEvent(() => {
    const { scrollTop, clientHeight } = viewport.current!
    if (scrollTop >= content.current!.offsetHeight - clientHeight - NEAR_PX) onNearEnd()
  })
  useEffect(() => {
    const element = viewport.current!
    const listener = throttle(() => follow(), SCROLL_INTERVAL_MS)
    element.addEventListener('scroll', listener, { passive: true })
    return () => {
      element.removeEventListener('scroll', listener)
      listener.cancel()
    }
  }, [viewport])

  // A row whose data is not whole yet stays out, alone.
  const rows = Children.map(children, (row) => <Suspense>{row}</Suspense>) ?? []
  return (
    <div ref={viewport} className={classNames(styles.viewport, className)}>
      <div ref={content} className={contentClassName}>
        {chunk(rows, GROUP_SIZE).map((group, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: rows come and go, their groups stay
          <RowGroup key={place} viewport={viewport}>
            {group}
          </RowGroup>
        ))}
      </div>
    </div>
  )
}
