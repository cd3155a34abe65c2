import { minBy } from 'es-toolkit'
import {
  isValidElement,
  memo,
  type ReactNode,
  type RefObject,
  Suspense,
  startTransition,
  useEffect,
  useRef,
  useState,
} from 'react'
import { recycleNodesInto } from 'relay-runtime'
import type { StoreReader } from '@/core/graphql/StoreReader'
import { StoreReadersContext } from '@/core/graphql/StoreReadersContext'
import { UIErrorBoundarySilent } from '../errors/UIErrorBoundarySilent'

interface Props {
  viewport: RefObject<HTMLElement | null>
  /** About how high the row will be, in pixels, for one that starts far from the view. */
  expectedHeight?: number
  children: ReactNode
}

/** Relay makes new references to the same records when a list changes. They are plain data. */
const isSameProp = (drawn: unknown, given: unknown) =>
  drawn === given || ('__fragments' in Object(given) && recycleNodesInto(drawn, given) === drawn)

/** A new function says nothing new about the data. */
const isSameData = (drawn: unknown, given: unknown) => typeof given === 'function' || isSameProp(drawn, given)

const isSameRow = (drawn: ReactNode, given: ReactNode, isSame = isSameProp) =>
  isValidElement<Record<string, unknown>>(drawn) &&
  isValidElement<Record<string, unknown>>(given) &&
  drawn.type === given.type &&
  Object.keys({ ...drawn.props, ...given.props }).every((key) => isSame(drawn.props[key], given.props[key]))

/** A list that changes hands over all its rows anew. Only those are drawn that are given something else. */
const Row = memo(
  ({ children }: Pick<Props, 'children'>) => children,
  (drawn, next) => isSameRow(drawn.children, next.children),
)

interface GapProps {
  element: RefObject<HTMLDivElement | null>
  height?: number
  /** What the row has read. */
  readers: Set<StoreReader>
  retry: () => void
  row: ReactNode
}

/** As much room as a row had that can't be drawn any more. It gets another chance when its data changes. */
function Gap({ element, height, readers, retry, row }: GapProps) {
  const [failed] = useState({ row, height })
  useEffect(() => {
    const tryAgain = () => {
      readers.clear()
      retry()
    }
    if (!isSameRow(failed.row, row, isSameData)) return tryAgain()
    const stops = [...readers].map((reader) => reader.subscribe(tryAgain))
    return () => {
      for (const stop of stops) stop()
    }
  }, [failed, readers, retry, row])
  return <div ref={element} style={{ height: failed.height }} />
}

interface Change {
  /** From the middle of the view, in pixels; infinite for a row that has gone. */
  distance: number
  apply: () => void
}

/** Of rows that have come near the view or gone, by their observers. */
const changes = new Map<object, Change>()

function applyNext() {
  const waiting = [...changes]
  const nearest = minBy(waiting, ([, { distance }]) => distance)!
  const gone = waiting.find(([, { distance }]) => distance === Infinity)
  for (const [row, { apply }] of new Set([nearest, gone ?? nearest])) {
    changes.delete(row)
    // It is still far away: drawing it must not hold up the scrolling.
    startTransition(apply)
  }
  if (changes.size) requestAnimationFrame(applyNext)
}

/** In each frame one row comes and one goes. A fling passes many at once, and some have gone before it is their turn. */
function changeSoon(row: object, change: Change) {
  if (!changes.size) requestAnimationFrame(applyNext)
  changes.set(row, change)
}

const getMiddle = ({ top, bottom }: DOMRectReadOnly) => (top + bottom) / 2

/** One row of a long list. While it is more than two screens away, an empty box of its height stands in. */
export function ListRow({ viewport, expectedHeight, children }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const gap = useRef<HTMLDivElement>(null)
  const [readers] = useState(() => new Set<StoreReader>())
  const [height, setHeight] = useState(expectedHeight)

  useEffect(() => {
    const follow = (entries: IntersectionObserverEntry[]) => {
      const { target, isIntersecting, boundingClientRect, rootBounds } = entries.at(-1)!
      // Nothing of a hidden page has a size. It stays as it is, and so does what has the focus.
      if (!boundingClientRect.width || target.contains(document.activeElement)) return
      // What can't be drawn would only fail once more when it is back.
      if (gap.current) return
      const isNear = isIntersecting && rootBounds
      changeSoon(observer, {
        distance: isNear ? Math.abs(getMiddle(boundingClientRect) - getMiddle(rootBounds)) : Infinity,
        apply() {
          if (!isIntersecting) readers.clear()
          setHeight(isIntersecting ? undefined : boundingClientRect.height)
        },
      })
    }
    const observer = new IntersectionObserver(follow, { root: viewport.current, rootMargin: '200% 0px' })
    observer.observe(box.current!)
    return () => observer.disconnect()
  }, [viewport, readers])

  return (
    <div ref={box} style={{ height }}>
      {height === undefined && (
        <StoreReadersContext value={readers}>
          <UIErrorBoundarySilent
            renderError={(retry) => (
              <Gap
                element={gap}
                height={box.current?.offsetHeight}
                readers={readers}
                retry={retry}
                row={children}
              />
            )}
          >
            {/* A row whose data is not whole yet stays out, alone. */}
            <Suspense>
              <Row>{children}</Row>
            </Suspense>
          </UIErrorBoundarySilent>
        </StoreReadersContext>
      )}
    </div>
  )
}
