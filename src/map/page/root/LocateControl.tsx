import { debounce } from 'es-toolkit'
import { useEffect, useState } from 'react'
import { MapZoomLocateControl } from '../../engine/controls/MapZoomLocateControl'
import { useMapEvent } from '../../MapPageContext'
import { SETTLE_MS } from '../channel/useSettledViewport'

/** The button that finds the device. It shows a spinner while the map moves or its objects load. */
export function LocateControl({ showZoomControls = false }) {
  const [isLoading, setIsLoading] = useState(true)
  const [isMoving, setIsMoving] = useState(false)
  const [restSoon] = useState(() => debounce(() => setIsMoving(false), SETTLE_MS))
  useEffect(() => restSoon.cancel, [restSoon])
  useMapEvent('loading', setIsLoading)
  useMapEvent('drag', () => setIsMoving(true))
  useMapEvent('zoom', () => setIsMoving(true))
  useMapEvent('idle', restSoon)
  return (
    <MapZoomLocateControl showZoomControls={showZoomControls} showLoadingSpinner={isLoading || isMoving} />
  )
}
