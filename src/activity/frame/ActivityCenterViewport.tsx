import { type ReactNode, useLayoutEffect, useMemo, useRef, useState } from 'react'
import { RefreshableView } from '@/ui/refresh/RefreshableView'
import { IntersectionViewportContext } from '@/ui/viewport/IntersectionViewportContext'
import styles from './ActivityCenterViewport.module.css'
import { RefreshContext } from './RefreshContext'

const TRIGGER_DISTANCE_PX = 50

const readSafeAreaTop = (element: Element): number =>
  Number.parseInt(getComputedStyle(element).getPropertyValue('--safe-area-top'), 10) || 0

/** The scroll container of the list of activities. Its content sets what a pull to refresh does. */
export function ActivityCenterViewport({ children }: { children: ReactNode }) {
  const viewport = useRef<HTMLDivElement>(null)
  const refresh = useRef<() => unknown>(undefined)
  const area = useMemo(() => ({ getNearestDefinedViewport: () => viewport.current }), [])

  // The list reaches up behind the phone's status bar, so a pull has to be longer by the bar's height.
  const [safeAreaTop, setSafeAreaTop] = useState(0)
  useLayoutEffect(() => setSafeAreaTop(readSafeAreaTop(viewport.current!)), [])
  return (
    <RefreshableView
      refresh={async () => refresh.current?.()}
      getScrollableViewport={() => viewport.current}
      triggerDistancePx={TRIGGER_DISTANCE_PX + safeAreaTop}
    >
      <div ref={viewport} className={styles.viewport}>
        <IntersectionViewportContext value={area}>
          <RefreshContext value={refresh}>{children}</RefreshContext>
        </IntersectionViewportContext>
      </div>
    </RefreshableView>
  )
}
