import { randomInt, range, sample } from 'es-toolkit'
import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react'
import { useNetworkRecoveries } from '@/core/http/useNetworkRecoveries'
import { TimeMs } from '@/core/time/TimeMs'
import styles from './ChatLoadMorePlaceholder.module.css'

/** How far beyond the edge of the view more messages are loaded, in pixels. */
const MARGIN_PX = 500

/** The first pause after a failure. Each further one is twice as long, up to a minute, unless the network returns. */
const RETRY_MS = 3 * TimeMs.SECOND

/** In percent. */
const NAME_WIDTHS = [12, 20, 35, 40, 45]
const LINE_WIDTHS = [12, 15, 18, 20, 22, 25, 30, 33, 35, 38, 40, 42, 44, 47, 50, 52, 55, 60]

const createGroups = () =>
  range(randomInt(8, 23)).map(() => [
    sample(NAME_WIDTHS),
    ...range(randomInt(4, 14)).map(() => sample(LINE_WIDTHS)),
  ])

interface Props {
  viewport: RefObject<HTMLElement | null>
  /** The id of the message next to it. When it changes, the next page may be due. */
  neighbour: string | undefined
  /** Rejects when the messages can't be loaded. It is then called again for as long as this is near the view. */
  load: () => Promise<void>
}

/** Stands in for messages that are not loaded yet, and loads them when it comes near the view. */
export function ChatLoadMorePlaceholder({ viewport, neighbour, load }: Props) {
  const box = useRef<HTMLDivElement>(null)
  const [groups] = useState(createGroups)
  const [failures, setFailures] = useState(0)
  const networkRecoveries = useNetworkRecoveries()
  /** How often the network had returned at the last attempt. */
  const recoveriesBefore = useRef(networkRecoveries)
  const loadNow = useEffectEvent(() => {
    recoveriesBefore.current = networkRecoveries
    return load().then(
      () => setFailures(0),
      () => setFailures(failures + 1),
    )
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these is a reason to check again
  useEffect(() => {
    const mustRest = failures > 0 && recoveriesBefore.current === networkRecoveries
    const pause = mustRest ? Math.min(RETRY_MS * 2 ** (failures - 1), TimeMs.MINUTE) : 0
    let timer: ReturnType<typeof setTimeout> | undefined
    const observer = new IntersectionObserver(
      (entries) => {
        clearTimeout(timer)
        if (entries.at(-1)!.isIntersecting) timer = setTimeout(loadNow, pause)
      },
      { root: viewport.current, rootMargin: `${MARGIN_PX}px 0px` },
    )
    observer.observe(box.current!)
    return () => {
      clearTimeout(timer)
      observer.disconnect()
    }
  }, [viewport, neighbour, failures, networkRecoveries])

  return (
    <div ref={box} aria-hidden>
      {groups.map((widths, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they never change
        <div key={index} className={styles.group}>
          {widths.map((width, line) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            <div key={line} style={{ width: `${width}%` }} />
          ))}
        </div>
      ))}
    </div>
  )
}
