import { debounce } from 'es-toolkit'
import { useEffect, useRef, useState } from 'react'
import type { MapViewport } from '../../engine/MapContainer'
import { useMapEvent, useMapPage } from '../../MapPageContext'

/** How long the map must rest before its objects are requested, so that several quick moves cause one request. */
export const SETTLE_MS = 500

/** The area for which to request objects. The first one is used without a delay. */
export function useSettledViewport(): MapViewport | undefined {
  const { getViewport } = useMapPage()
  const [settled, setSettled] = useState(getViewport)
  const isMoving = useRef(false)
  const [settleSoon] = useState(() =>
    debounce(() => {
      if (!isMoving.current) setSettled(getViewport())
    }, SETTLE_MS),
  )
  useEffect(() => settleSoon.cancel, [settleSoon])

  const move = () => {
    isMoving.current = true
  }
  useMapEvent('drag', move)
  useMapEvent('zoom', move)
  useMapEvent('idle', () => {
    isMoving.current = false
    if (settled) settleSoon()
    else setSettled(getViewport())
  })
  return settled
}
