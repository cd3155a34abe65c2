import { debounce } from 'es-toolkit'
import { useEffect, useRef, useState } from 'react'
import { isLocationInBounds } from '@/core/geo/bounds'
import type { MapViewport } from '../../engine/MapContainer'
import { useMapEvent, useMapPage } from '../../MapPageContext'

/** How long the map must rest before its objects are requested, so that several quick moves cause one request. */
export const SETTLE_MS = 500

/** The map rounds its view differently from the predicted one, by less than a pixel. */
function isSame(one: MapViewport, other: MapViewport): boolean {
  const pixel = 360 / (256 * 2 ** one.zoomLevel)
  const isNear = (corner: 'sw' | 'ne') =>
    Math.abs(one.bounds[corner].lat - other.bounds[corner].lat) < pixel &&
    Math.abs(one.bounds[corner].lng - other.bounds[corner].lng) < pixel
  return one.zoomLevel === other.zoomLevel && isNear('sw') && isNear('ne')
}

/** The area for which to request objects. The first one is used without a delay. */
export function useSettledViewport(): MapViewport | undefined {
  const { getViewport } = useMapPage()
  const [settled, setSettled] = useState(getViewport)
  const isMoving = useRef(false)
  const isLoading = useRef(true)
  /** Whether somebody has moved the map since its objects have loaded. Otherwise, it follows the device. */
  const isMovedByHand = useRef(false)
  const [settleSoon] = useState(() =>
    debounce(() => {
      const latest = getViewport()
      if (isMoving.current || !latest) return
      // A new request replaces the running one. On a train with a poor signal, nothing would ever load.
      const canWait = isLoading.current && !isMovedByHand.current
      setSettled((settled) => {
        if (!settled) return latest
        const isEnough = canWait && isLocationInBounds(latest.center, settled.bounds)
        return isEnough || isSame(settled, latest) ? settled : latest
      })
    }, SETTLE_MS),
  )
  useEffect(() => settleSoon.cancel, [settleSoon])

  const move = () => {
    isMoving.current = true
    isMovedByHand.current = true
  }
  useMapEvent('drag', move)
  useMapEvent('zoom', move)
  useMapEvent('loading', (isRunning) => {
    isLoading.current = isRunning
    if (isRunning) return
    isMovedByHand.current = false
    settleSoon()
  })
  useMapEvent('idle', () => {
    isMoving.current = false
    if (settled) settleSoon()
    else setSettled(getViewport())
  })
  return settled
}
