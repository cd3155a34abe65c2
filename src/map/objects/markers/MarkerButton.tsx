import type { MouseEvent, PropsWithChildren } from 'react'
import { type Location, toLatLng } from '@/core/geo/LatLng'
import { joinList } from '@/core/i18n/joinTexts'
import { classNames } from '@/ui/classNames'
import { MapMarkerOverlay } from '../../engine/markers/MapMarkerOverlay'
import styles from './MarkerButton.module.css'

/** The props that every kind of marker takes, besides the record of its kind. */
export interface MarkerProps {
  selected: boolean
  /** A tap. Without it, the marker only shows something. */
  onClick?: () => void
  /** Makes the marker small and pale, so that other things on the map stand out. */
  isMinimized?: boolean
  /** The thing's own name. */
  ownName?: string
}

interface Props extends MarkerProps, PropsWithChildren {
  /** What kind of thing it is. Screen readers say it after the thing's own name. */
  name: string
  location: Location | null | undefined
  /** The part of the marker that is put on the location. */
  anchor?: 'center' | 'bottom'
  /** One of `MapMarkerZIndex`. */
  zIndex: number
  isVisible?: boolean
  dataTestListId?: string
}

/** The content of another marker that shows at the point of a tap, if that is beside the marker's own icon. */
function findNeighbour({ target, currentTarget, detail, clientX, clientY }: MouseEvent) {
  const isByKeyboard = !detail
  if (isByKeyboard || target !== currentTarget) return
  for (const element of document.elementsFromPoint(clientX, clientY)) {
    const content = element.closest<HTMLElement>(`.${styles.content}`)
    if (content) return content
  }
}

/** The button that all markers of map objects share. Renders nothing if the location is unknown. */
export function MarkerButton({
  name,
  ownName,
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
    'aria-label': joinList([ownName, name]),
    'data-test-list-id': dataTestListId,
  }
  // The touch area around the icon may cover a neighbour's icon, which people mean when they tap there.
  const tap = (event: MouseEvent) => {
    const neighbour = findNeighbour(event)
    if (neighbour) neighbour.click()
    else onClick?.()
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
        <button {...frame} type="button" aria-current={selected} onClick={tap}>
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
