import { type PropsWithChildren, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import type { LatLng } from '@/core/geo/LatLng'
import { classNames } from '@/ui/classNames'
import { UIFadeTransition } from '@/ui/motion/UIFadeTransition'
import { useMapInstance } from '../MapInstanceContext'
import styles from './MapMarkerOverlay.module.css'
import { MapMarkerZIndex } from './MapMarkerZIndex'

const FADE_MS = 150

/** A mouse that moves farther than this before it is released drags the map. In pixels. */
const TAP_SLACK = 6

interface Props extends PropsWithChildren {
  position: LatLng
  /** The part of the marker that is put on the position. */
  anchor?: 'center' | 'bottom'
  isVisible?: boolean
  selected?: boolean
  hovering?: boolean
  /** If false, taps go through to the map below. */
  isClickable?: boolean
  /** One of `MapMarkerZIndex`. A selected marker is above the others. */
  zIndex: number
}

/**
 * Suppresses the click at the end of a drag. When the map is dragged by a marker, the marker stays under the mouse, so
 * the browser reports a click on it. A finger's drag ends without one, and the click of its tap can be some way off: the
 * browser moves it to the nearest button.
 */
function ignoreDrags(element: HTMLElement): void {
  let start: PointerEvent | undefined
  element.addEventListener(
    'pointerdown',
    (event) => {
      start = event.pointerType === 'mouse' ? event : undefined
    },
    { capture: true },
  )
  element.addEventListener(
    'click',
    (event) => {
      const way = start ? Math.hypot(event.clientX - start.clientX, event.clientY - start.clientY) : 0
      if (way > TAP_SLACK) event.stopImmediatePropagation()
      start = undefined
    },
    { capture: true },
  )
}

function createElement() {
  const outer = document.createElement('div')
  const inner = document.createElement('div')
  outer.append(inner)
  ignoreDrags(outer)
  return { outer, inner }
}

/** Keeps its children at a place of the map, whichever provider's map it is. */
export function MapMarkerOverlay({
  position,
  anchor = 'center',
  isVisible = true,
  selected = false,
  hovering = false,
  isClickable = true,
  zIndex,
  children,
}: Props) {
  const { map } = useMapInstance()
  const { hasFeatureFlag } = useFeatureFlags()
  const [{ outer, inner }] = useState(createElement)
  const { lat, lng } = position
  const level = hovering ? MapMarkerZIndex.HOVERING : selected ? MapMarkerZIndex.SELECTED : zIndex

  useLayoutEffect(() => {
    const marker = map?.addMarker({ lat, lng }, outer)
    return () => marker?.remove()
  }, [map, outer, lat, lng])
  useLayoutEffect(() => {
    outer.style.zIndex = String(level)
    outer.inert = !isClickable
    outer.className = classNames(styles.place, styles[anchor])
  }, [outer, level, isClickable, anchor])

  const content = hasFeatureFlag(FeatureFlag.MAP_MARKER_FADE_IN_OUT_ANIMATION) ? (
    <UIFadeTransition show={isVisible} durationMs={FADE_MS}>
      {children}
    </UIFadeTransition>
  ) : (
    isVisible && children
  )
  return createPortal(content, inner)
}
