import { type RefObject, useLayoutEffect } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_ZOOM } from '@/core/geo/mapDefaults'
import { getLatLngWithPixelOffset } from '@/core/geo/mercator'
import { useMapInstance } from '@/map/engine/MapInstanceContext'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'

/**
 * Moves the map beneath a dialog so that the place is at the tip of the dialog's pointer, and again when the keyboard
 * opens or the phone is turned. `page` is the element that fills the dialog. A closing dialog leaves the map alone.
 */
export function usePointAtPlace(
  place: LatLng,
  page: RefObject<HTMLElement | null>,
  tip: RefObject<Element | null>,
): void {
  const { map, camera } = useMapInstance()
  const isOpen = useIsLayerOpen()
  useLayoutEffect(() => {
    if (!map || !camera || !isOpen) return
    const point = () => {
      // Measured relative to the page, since the dialog may still be rising: its parts move together.
      const start = page.current!.getBoundingClientRect()
      const end = tip.current!.getBoundingClientRect()
      const ground = map.getDiv().getBoundingClientRect()
      const x = end.left + end.width / 2 - start.left - (ground.left + ground.width / 2)
      const y = end.bottom - start.top - (ground.top + ground.height / 2)
      const zoom = Math.max(map.getZoom(), MAP_DEFAULT_ZOOM)
      const center = getLatLngWithPixelOffset(place, x, -y, zoom)
      camera.animateToLatLngZoom(center.lat, center.lng, zoom)
    }
    const observer = new ResizeObserver(point)
    observer.observe(page.current!)
    return () => observer.disconnect()
  }, [map, camera, isOpen, place, page, tip])
}
