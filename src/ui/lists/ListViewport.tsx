import { throttle } from 'es-toolkit'
import { Children, type ReactNode, type RefObject, useEffectEvent, useLayoutEffect, useRef } from 'react'
import { classNames } from '../classNames'
import { useScrollingByKeyboard } from '../viewport/useScrollingByKeyboard'
import { ListRow } from './ListRow'
import styles from './ListViewport.module.css'
import { useReadingPlace } from './useReadingPlace'

/** The next page loads when somebody is this near to the end, in pixels. */
const NEAR_PX = 100
const SCROLL_INTERVAL_MS = 100
/** These rows are rendered at once. They are more than fit on any screen. */
const FIRST_ROWS = 15

interface Props {
  viewport: RefObject<HTMLDivElement | null>
  className?: string
  contentClassName?: string
  /** The estimated height of a row in pixels. With it, rows are only rendered near the view. */
  rowHeight?: number
  onNearEnd: () => void
  /** The rows. */
  children: ReactNode
}

/** The part of a long list that scrolls. Only what is near the view is mounted. */
export function ListViewport({
  viewport,
  className,
  contentClassName,
  rowHeight,
  onNearEnd,
  children,
}: Props) {
  const content = useRef<HTMLDivElement>(null)
  useScrollingByKeyboard(viewport, content)
  useReadingPlace(viewport)

  const follow = useEffectEvent(() => {
    const { scrollTop, clientHeight } = viewport.current!
    if (scrollTop >= content.current!.offsetHeight - clientHeight - NEAR_PX) onNearEnd()
  })
  useLayoutEffect(() => {
    const element = viewport.current!
    const listener = throttle(() => follow(), SCROLL_INTERVAL_MS)
    element.addEventListener('scroll', listener, { passive: true })
    return () => {
      element.removeEventListener('scroll', listener)
      listener.cancel()
    }
  }, [viewport])

  return (
    <div ref={viewport} className={classNames(styles.viewport, className)}>
      <div ref={content} className={classNames(styles.content, contentClassName)}>
        {Children.map(
          children,
          (row, index) =>
            row && (
              <ListRow viewport={viewport} expectedHeight={index < FIRST_ROWS ? undefined : rowHeight}>
                {row}
              </ListRow>
            ),
        )}
      </div>
    </div>
  )
}
