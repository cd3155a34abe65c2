import { useRef } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapEvent, useMapPage } from '../../MapPageContext'

/** In degrees. Moving straight up or down changes the longitude by rounding errors only. */
const SAME_LONGITUDE = 1e-7

/** Keeps the centre of the map in view while a list covers the lower half. */
export function useMapAboveList() {
  const { map, camera, setAutoCentering } = useMapInstance()
  const { selectedMapObjectId } = useMapPage()
  /** What the map shows above the list. Undefined without a list, and once the person has moved the map. */
  const shown = useRef<{
    center: LatLng
    zoom: number
    selectedMapObjectId: string | null
    wasFollowing: boolean
  }>(undefined)
  useMapEvent('drag', () => {
    shown.current = undefined
  })

  /** What the map shows above the list, unless something else has moved the map meanwhile, such as a selection. */
  const getShown = () => {
    const isSame =
      shown.current?.selectedMapObjectId === selectedMapObjectId &&
      shown.current.zoom === map?.getZoom() &&
      Math.abs(shown.current.center.lng - map.getCenter().lng) < SAME_LONGITUDE
    return isSame ? shown.current : undefined
  }
  return {
    raise() {
      if (!map || shown.current) return
      const wasFollowing = setAutoCentering(false)
      shown.current = { center: map.getCenter(), zoom: map.getZoom(), selectedMapObjectId, wasFollowing }
      map.panBy(0, window.innerHeight / 4)
    },
    /** Shows another place above the list. */
    show(place: LatLng) {
      const known = getShown()
      if (!known) return
      known.center = place
      camera?.centerWithOffset(place, known.zoom, 0, window.innerHeight / 4)
    },
    /** Puts the map back once the list has closed. If it was following the device, it goes on. */
    lower() {
      const known = getShown()
      if (known) map?.panTo(known.center)
      if (known?.wasFollowing) setAutoCentering(true)
      shown.current = undefined
    },
  }
}
