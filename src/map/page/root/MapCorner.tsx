import type { PropsWithChildren } from 'react'
import { classNames } from '@/ui/classNames'
import { MapCustomControl } from '../../engine/controls/MapCustomControl'
import styles from './MapCorner.module.css'

interface Props extends PropsWithChildren {
  at: 'start' | 'end'
}

/** An upper corner of the map, below the page's header. */
export const MapCorner = ({ at, children }: Props) => (
  <MapCustomControl
    anchorTo={at === 'start' ? 'top-left' : 'top-right'}
    className={classNames(styles.corner, styles[at])}
  >
    {children}
  </MapCustomControl>
)
