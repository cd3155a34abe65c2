import { type ComponentProps, type ReactNode, useLayoutEffect, useRef, useState } from 'react'
import { createTranslateContainer } from './createTranslateContainer'
import { PullToRefresh } from './PullToRefresh'
import { PullToRefreshSpinner } from './PullToRefreshSpinner'
import styles from './RefreshableView.module.css'
import { usePulledRefresh } from './usePulledRefresh'

interface Props {
  /** Resolves when the new data is there, or has failed to load. Until then, the old content stays on screen. */
  refresh: () => Promise<unknown>
  /** Returns the element among the children that scrolls, or null if none does. */
  getScrollableViewport: () => HTMLElement | null
  /** 50 by default. */
  triggerDistancePx?: number
  children: ReactNode
}

interface Pulled
  extends Pick<ComponentProps<typeof PullToRefresh>, 'scrollableViewport' | 'translateContainer'> {
  key: number
  viewportWrapper: HTMLElement
}

/** Fills its place with content that a finger can pull down to refresh it. */
export function RefreshableView({ refresh, getScrollableViewport, triggerDistancePx, children }: Props) {
  const wrapper = useRef<HTMLDivElement>(null)
  const [pulled, setPulled] = useState<Pulled>()
  const [isRefreshing, setIsRefreshing] = useState(false)
  const onRefresh = usePulledRefresh(refresh, setIsRefreshing)

  // After each render, since another element may scroll by then: a list can replace the note that there is nothing.
  useLayoutEffect(() => {
    const viewportWrapper = wrapper.current!
    const scrollableViewport = getScrollableViewport() ?? viewportWrapper
    if (scrollableViewport === pulled?.scrollableViewport) return
    setPulled({
      key: (pulled?.key ?? 0) + 1,
      viewportWrapper,
      scrollableViewport,
      translateContainer: createTranslateContainer(viewportWrapper),
    })
  })

  return (
    <div className={styles.frame}>
      <PullToRefreshSpinner show={isRefreshing} />
      <div ref={wrapper} className={styles.wrapper}>
        {children}
      </div>
      {pulled && (
        <PullToRefresh
          key={pulled.key}
          viewportWrapper={pulled.viewportWrapper}
          scrollableViewport={pulled.scrollableViewport}
          translateContainer={pulled.translateContainer}
          triggerDistancePx={triggerDistancePx}
          onRefresh={onRefresh}
        />
      )}
    </div>
  )
}
