import type { PropsWithChildren } from 'react'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { classNames } from '@/ui/classNames'
import { MapMarkerOverlay } from '../../engine/markers/MapMarkerOverlay'
import styles from './MarkerButton.module.css'

/** What every kind of marker takes, beside the record of its kind. */
export interface MarkerProps {
  selected: boolean
  /** A tap. Without it, the marker only shows something. */
  onClick?: () => void
  /** Small and pale, while something else is what counts on the map. */
  isMinimized?: boolean
}

interface Props extends MarkerProps, PropsWithChildren {
  /** Says what stands there. */
  name: string
  location: Location | null | undefined
  /** What of it stands on the place. */
  anchor?: 'center' | 'bottom'
  /** One of `MapMarkerZIndex`. */
  zIndex: number
  isVisible?: boolean
  dataTestListId?: string
}

/** What all markers of map objects have in common. Without a known place there is none. */
export function MarkerButton({
  name,
  location,
  anchor = 'center',
  zIndex,
  isVisible,
  selected,
  isMinimized,
  onClick,
  dataTestListId,
  children,
}: Props) {
  const position = toLatLng(location)
  if (!position) return null
  const frame = {
    className: classNames(styles.frame, styles[anchor]),
    'aria-label': name,
    'data-test-list-id': dataTestListId,
  }
  const content = (
    <span className={classNames(styles.content, isMinimized && styles.minimized)}>{children}</span>
  )
  return (
    <MapMarkerOverlay
      position={position}
      anchor={anchor}
      zIndex={zIndex}
      selected={selected}
      isVisible={isVisible}
    >
      {onClick ? (
        <button {...frame} type="button" aria-current={selected} onClick={onClick}>
          {content}
        </button>
      ) : (
        <div {...frame} role="img">
          {content}
        </div>
      )}
    </MapMarkerOverlay>
  )
}
