import type { PropsWithChildren, ReactNode } from 'react'
import { MapCustomControl } from '../../engine/controls/MapCustomControl'
import styles from './MapFoot.module.css'

interface Props extends PropsWithChildren {
  /** Buttons at the end, one above the other. */
  tools: ReactNode
  /** Shown beside them. */
  notice?: ReactNode
}

/** What lies over the foot of a map: its buttons and, beneath them, the card of what is selected. */
export const MapFoot = ({ tools, notice, children }: Props) => (
  <MapCustomControl anchorTo="bottom-center" className={styles.foot}>
    <div className={styles.controls}>
      {notice}
      <div className={styles.tools}>{tools}</div>
    </div>
    {children}
  </MapCustomControl>
)
