import { debounce } from 'es-toolkit'
import { useEffect, useEffectEvent, useRef } from 'react'
import type { LatLng } from '@/core/geo/LatLng'
import { toWorldPixel } from '@/core/geo/mercator'
import { useMapInstance } from '../../engine/MapInstanceContext'
import { useMapEvent, useMapPage } from '../../MapPageContext'

/** The space to keep free around the centre of a marker, in pixels. */
const MARGIN = 36

/** Waits until the card has its final height, since it grows while its content loads. */
const SETTLE_MS = 300

/** Moves the map if the card covers the selected object. */
export function KeepSelectionVisible({ place }: { place: LatLng }) {
  const { map, setAutoCentering } = useMapInstance()
  const { cardRef } = useMapPage()
  const hasBeenDragged = useRef(false)
  // Once the person has dragged the map, it no longer moves by itself.
  useMapEvent('drag', () => {
    hasBeenDragged.current = true
  })

  const uncover = useEffectEvent(() => {
    const card = cardRef.current?.getBoundingClientRect()
    if (!map || !card || hasBeenDragged.current) return
    const { left, top, width, height } = map.getDiv().getBoundingClientRect()
    const [center, pixel] = [map.getCenter(), place].map((place) => toWorldPixel(place, map.getZoom()))
    const x = left + width / 2 + pixel!.x - center!.x
    const y = top + height / 2 + pixel!.y - center!.y
    const isBesideCard = x < card.left - MARGIN || x > card.right + MARGIN || y > card.bottom + MARGIN
    const way = Math.min(y + MARGIN - card.top, y - MARGIN - top)
    if (isBesideCard || way <= 0) return
    setAutoCentering(false)
    map.panBy(0, way)
  })
  useEffect(() => {
    const card = cardRef.current
    if (!card) return
    const uncoverSoon = debounce(() => uncover(), SETTLE_MS)
    const observer = new ResizeObserver(uncoverSoon)
    observer.observe(card)
    return () => {
      observer.disconnect()
      uncoverSoon.cancel()
    }
  }, [cardRef])
  return null
}
