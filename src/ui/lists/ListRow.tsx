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
import { restoreScrollAnchor } from './useScrollAnchor'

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
  view: Element
  /** Whether the row is to be mounted. Otherwise it is to be emptied. */
  isNear: boolean
  apply: () => void
  hasBegun?: boolean
}

/** The rows that are about to be mounted or emptied, by their boxes. */
const changes = new Map<Element, Change>()
let isApplying = false

/** How far a row is out of view, in pixels; infinite for one that is to be emptied. */
function getDistance(row: Element, { view, isNear }: Change): number {
  if (!isNear) return Infinity
  const { top, bottom } = row.getBoundingClientRect()
  const { top: start, bottom: end } = view.getBoundingClientRect()
  return Math.max(start - bottom, top - end, 0)
}

function begin(change: Change) {
  change.hasBegun = true
  change.apply()
}

/**
 * Rows in view are mounted at once and together, since each can move the others. Of the rest, each frame mounts one row
 * and empties one: a fast scroll passes many, and some are out of reach again before their turn.
 */
function applyNext() {
  for (const [row, { isNear, hasBegun }] of changes) {
    const isDone = hasBegun && row.hasAttribute('data-undrawn') !== isNear
    // The rows of a hidden page have no width. They are observed again when the page reappears.
    if (isDone || !row.clientWidth) changes.delete(row)
  }
  const waiting = Array.from(changes, ([row, change]) => ({ change, distance: getDistance(row, change) }))
  for (const { change, distance } of waiting) if (distance === 0) begin(change)
  // React may finish several transitions in any order, so the nearest row could come last. Each waits for the one
  // before it.
  if (waiting.length && !waiting.some(({ change }) => change.hasBegun)) {
    const nearest = minBy(waiting, ({ distance }) => distance)!
    const gone = waiting.find(({ change }) => !change.isNear) ?? nearest
    // They are still out of view, so rendering them must not hold up the scrolling.
    startTransition(() => new Set([nearest.change, gone.change]).forEach(begin))
  }
  isApplying = changes.size > 0
  if (isApplying) requestAnimationFrame(applyNext)
}

function changeSoon(row: Element, change: Change) {
  changes.set(row, change)
  if (!isApplying) requestAnimationFrame(applyNext)
  isApplying = true
}

/**
 * One row of a long list. While it is more than two screens away, an empty box of its height takes its place. A list
 * that changes passes new elements for all its rows, but only those with changed props re-render.
 */
export const ListRow = memo(Row, (drawn, next) => isSameRow(drawn.children, next.children))

function Row({ viewport, expectedHeight, children }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const gap = useRef<HTMLDivElement>(null)
  const [height, setHeight] = useState(expectedHeight)

  useEffect(() => {
    const follow = (entries: IntersectionObserverEntry[]) => {
      const { target, isIntersecting, boundingClientRect } = entries.at(-1)!
      // A row of a hidden page has no width and stays as it is. So does one that has the focus when it leaves the view.
      if (!boundingClientRect.width || (!isIntersecting && target.contains(document.activeElement))) return
      // A row that failed to render would only fail again when it comes back.
      if (gap.current) return
      changeSoon(target, {
        view: viewport.current!,
        isNear: isIntersecting,
        // The row may have been rendered since the observer measured it.
        apply: () => setHeight(isIntersecting ? undefined : target.getBoundingClientRect().height),
      })
    }
    const observer = new IntersectionObserver(follow, { root: viewport.current, rootMargin: '200% 0px' })
    const row = box.current!
    observer.observe(row)
    return () => {
      observer.disconnect()
      changes.delete(row)
    }
  }, [viewport])

  const isMounted = useRef(false)
  // Not only when the list changes its height: another row may have grown by as much as this one has shrunk. And at the
  // end of a list, WebKit can scroll back by the height of a row that is waiting for its layout.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the layout changes with the height
  useLayoutEffect(() => {
    if (isMounted.current) restoreScrollAnchor(viewport.current!)
    isMounted.current = true
  }, [height])

  return (
    <div ref={box} style={{ height }} data-undrawn={height !== undefined || undefined}>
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
