import type { PropsWithChildren } from 'react'
import { MapCustomControl } from '../../engine/controls/MapCustomControl'
import { LocateControl } from './LocateControl'
import styles from './MapLayout.module.css'
import { MapNotice } from './MapNotice'
import { MAP_TOOLS_ID } from './MapTools'
import { ZoomInToSeeMorePill } from './ZoomInToSeeMorePill'

/** What lies over the foot of the map: its controls and, beneath them, the card of what is selected. */
export const MapLayout = ({ children }: PropsWithChildren) => (
  <MapCustomControl anchorTo="bottom-center" className={styles.foot}>
    <div className={styles.controls}>
      <MapNotice />
      <div className={styles.tools}>
        <div id={MAP_TOOLS_ID} className={styles.tools} />
        <LocateControl />
      </div>
    </div>
    <ZoomInToSeeMorePill />
    {children}
  </MapCustomControl>
)
