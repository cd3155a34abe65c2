import { throttle } from 'es-toolkit'
import {
  Children,
  type ReactElement,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
} from 'react'
import { useNetworkRecoveries } from '@/core/http/useNetworkRecoveries'
import { IsInFrontContext } from '@/core/navigation/page/IsInFrontContext'
import { classNames } from '../classNames'
import { useScrollingByKeyboard } from '../viewport/useScrollingByKeyboard'
import { ListRow } from './ListRow'
import styles from './ListViewport.module.css'
import { useRowWindow } from './useRowWindow'
import { useScrollAnchor } from './useScrollAnchor'

/** How near to the end somebody has to be for the next page to load, in pixels. */
const NEAR_PX = 100
const SCROLL_INTERVAL_MS = 100
/** How many rows are rendered at once: more than fit on any screen. */
const FIRST_ROWS = 15

interface Props {
  viewport: RefObject<HTMLDivElement | null>
  className?: string
  contentClassName?: string
  /** The estimated height of a row in pixels. With it, rows are only rendered near the view. */
  rowHeight?: number
  /** The cursor of the last item that is loaded. */
  endCursor?: string | null
  /** How many times the next page has had to wait for another request that has since finished. */
  waits?: number
  onNearEnd: (isScrolling: boolean) => void
  /** The rows. */
  children: ReactNode
}

/** The part of a long list that scrolls. Only what is near the view is mounted. */
export function ListViewport({
  viewport,
  className,
  contentClassName,
  rowHeight,
  endCursor,
  waits,
  onNearEnd,
  children,
}: Props) {
  const content = useRef<HTMLDivElement>(null)
  useScrollingByKeyboard(viewport, content)
  // Only rows of equal height can move without a jump.
  useScrollAnchor(viewport, { movingRows: rowHeight !== undefined })

  const rows = Children.toArray(children) as ReactElement[]
  const keys = rows.map(({ key }) => key!)
  const rowWindow = useRowWindow(keys, { content, firstRows: FIRST_ROWS, rowHeight })
  const { start, end, getHeight, getGap } = rowWindow

  const follow = useEffectEvent((isScrolling: boolean) => {
    const view = viewport.current!
    const { scrollTop, clientHeight, scrollHeight } = view
    rowWindow.moveWindow(view.getBoundingClientRect())
    if (scrollTop >= scrollHeight - clientHeight - NEAR_PX) onNearEnd(isScrolling)
  })
  useLayoutEffect(() => {
    const element = viewport.current!
    const listener = throttle(() => follow(true), SCROLL_INTERVAL_MS)
    element.addEventListener('scroll', listener, { passive: true })
    return () => {
      element.removeEventListener('scroll', listener)
      listener.cancel()
    }
  }, [viewport])

  const isInFront = useContext(IsInFrontContext)
  const networkRecoveries = useNetworkRecoveries()
  // The loaded rows may not fill the view, so that nobody could scroll on. After a failure, the next page is only
  // requested again when something has changed.
  // biome-ignore lint/correctness/useExhaustiveDependencies: these are the moments at which the next page may have to come
  useEffect(() => {
    // A frame later, the request for the last page is over. A hidden list has no height.
    const frame = requestAnimationFrame(() => viewport.current?.clientHeight && follow(false))
    return () => cancelAnimationFrame(frame)
  }, [endCursor, rows.length, waits, isInFront, networkRecoveries])

  const renderRow = (row: ReactElement, index: number) => (
    <ListRow
      key={row.key}
      viewport={viewport}
      expectedHeight={index < FIRST_ROWS ? undefined : getHeight(row.key!)}
    >
      {row}
    </ListRow>
  )
  return (
    <div ref={viewport} className={classNames(styles.viewport, className)}>
      <div ref={content} className={classNames(styles.content, contentClassName)}>
        {/* In one array, so that a row can move from one part to another. */}
        {[
          ...rows.slice(0, FIRST_ROWS).map(renderRow),
          <div key="above" data-gap style={{ height: getGap(FIRST_ROWS, start) }} />,
          ...rows.slice(start, end).map((row, place) => renderRow(row, start + place)),
          <div key="below" data-gap style={{ height: getGap(end) }} />,
        ]}
      </div>
    </div>
  )
}
