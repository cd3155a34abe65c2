import { type ReactNode, useMemo, useRef } from 'react'
import { RefreshableView } from '@/ui/refresh/RefreshableView'
import { IntersectionViewportContext } from '@/ui/viewport/IntersectionViewportContext'
import styles from './ActivityCenterViewport.module.css'
import { RefreshContext } from './RefreshContext'

/** The one thing that scrolls in the list of activities. Its content says how a pull refreshes it. */
export function ActivityCenterViewport({ children }: { children: ReactNode }) {
  const viewport = useRef<HTMLDivElement>(null)
  const refresh = useRef<() => Promise<unknown>>(undefined)
  const area = useMemo(() => ({ getNearestDefinedViewport: () => viewport.current }), [])
  return (
    <RefreshableView refresh={async () => refresh.current?.()} getScrollableViewport={() => viewport.current}>
      <div ref={viewport} className={styles.viewport}>
        <IntersectionViewportContext value={area}>
          <RefreshContext value={refresh}>{children}</RefreshContext>
        </IntersectionViewportContext>
      </div>
    </RefreshableView>
  )
}
