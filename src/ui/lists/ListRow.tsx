import { minBy } from 'es-toolkit'
import {
  isValidElement,
  memo,
  type ReactNode,
  type RefObject,
  Suspense,
  startTransition,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { recycleNodesInto } from 'relay-runtime'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'

interface Props {
  viewport: RefObject<HTMLElement | null>
  /** The estimated height in pixels. With it, the row is an empty box until it comes near the view. */
  expectedHeight?: number
  children: ReactNode
}

/** When a list changes, Relay passes new references to the same records. Equal ones count as the same. */
const isSameProp = (drawn: unknown, given: unknown) =>
  drawn === given || ('__fragments' in Object(given) && recycleNodesInto(drawn, given) === drawn)

const isSameRow = (drawn: ReactNode, given: ReactNode) =>
  isValidElement<Record<string, unknown>>(drawn) &&
  isValidElement<Record<string, unknown>>(given) &&
  drawn.type === given.type &&
  Object.keys({ ...drawn.props, ...given.props }).every((key) =>
    isSameProp(drawn.props[key], given.props[key]),
  )

interface Change {
  /** The distance from the middle of the view in pixels; infinite for a row that has left. */
  distance: number
  apply: () => void
}

/** The rows that are about to be mounted or emptied, by their observers. */
const changes = new Map<object, Change>()

function applyNext() {
  const waiting = [...changes]
  const nearest = minBy(waiting, ([, { distance }]) => distance)!
  const gone = waiting.find(([, { distance }]) => distance === Infinity)
  for (const [row, { apply }] of new Set([nearest, gone ?? nearest])) {
    changes.delete(row)
    // The row is still out of view, so rendering it must not hold up the scrolling.
    startTransition(apply)
  }
  if (changes.size) requestAnimationFrame(applyNext)
}

/** Each frame mounts one row and empties one. A fast scroll passes many rows, and some leave before their turn. */
function changeSoon(row: object, change: Change) {
  if (!changes.size) requestAnimationFrame(applyNext)
  changes.set(row, change)
}

const getMiddle = ({ top, bottom }: DOMRectReadOnly) => (top + bottom) / 2

/**
 * One row of a long list. While it is more than two screens away, an empty box of its height stands in. A list that
 * changes passes new elements for all its rows, of which only those with other props render again.
 */
export const ListRow = memo(Row, (drawn, next) => isSameRow(drawn.children, next.children))

function Row({ viewport, expectedHeight, children }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const gap = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState(expectedHeight)

  useEffect(() => {
    const follow = (entries: IntersectionObserverEntry[]) => {
      const { target, isIntersecting, boundingClientRect, rootBounds } = entries.at(-1)!
      // A row of a hidden page has no width and stays as it is. So does the row that has the focus.
      if (!boundingClientRect.width || target.contains(document.activeElement)) return
      // A row that failed to render would only fail again when it comes back.
      if (gap.current) return
      const isNear = isIntersecting && rootBounds
      changeSoon(observer, {
        distance: isNear ? Math.abs(getMiddle(boundingClientRect) - getMiddle(rootBounds)) : Infinity,
        apply() {
          setHeight(isIntersecting ? undefined : boundingClientRect.height)
        },
      })
    }
    const observer = new IntersectionObserver(follow, { root: viewport.current, rootMargin: '200% 0px' })
    observer.observe(box.current!)
    return () => observer.disconnect()
  }, [viewport])

  // At the end of a list, WebKit can scroll back by the height of a row that waits for its layout. So it never waits.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the layout changes with the height
  useLayoutEffect(() => void box.current?.offsetHeight, [height])

  return (
    <div ref={box} style={{ height }}>
      {height === undefined && (
        <UIErrorBoundarySilent
          renderError={() => <div ref={gap} style={{ height: box.current?.offsetHeight }} />}
        >
          {/* A row whose data is still incomplete doesn't show. The other rows do. */}
          <Suspense>{children}</Suspense>
        </UIErrorBoundarySilent>
      )}
    </div>
  )
}
