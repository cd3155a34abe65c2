import type { ReactNode } from 'react'
import { NavLayer } from './NavLayer'
import { UINavSlidePosition } from './slideStack'
import { type UINavContextValue, useUINav } from './UINavContext'
import styles from './UINavOutlet.module.css'

/** Where a `UINav` renders: the content given here, and the open slides over it. Each `UINav` has exactly one. */
export function UINavOutlet({ children }: { children: (nav: UINavContextValue) => ReactNode }) {
  const nav = useUINav()
  const isCovered = nav.activeSlide !== null
  return (
    <div ref={nav.rootRef} className={styles.outlet}>
      <NavLayer
        ref={nav.outletSpringRef}
        startsAt={UINavSlidePosition.PRESENTING}
        isInFront={!isCovered}
        isCovered={isCovered}
      >
        {children(nav)}
      </NavLayer>
      {nav.renderSlides()}
    </div>
  )
}
